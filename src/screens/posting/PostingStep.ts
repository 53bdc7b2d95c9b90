import type { Id } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';

/** What each step of posting hands on to the next, whole. */
export type PostingStep = {
  categoryId: Id;
  /** `adType`: such as sale or rent; `adSubType`: such as new or used. Only in categories that ask for them. */
  adType?: Id;
  adSubType?: Id;
  /** The kind of ad, which changes the form. */
  type?: Id;
  /** What the placement costs; 0 if a bundle pays. */
  adPrice?: number;
  /** The own ad that is edited, and the list that it stands in; neither for a new ad. */
  editId?: Id;
  mode?: AdTypeEnum;
  /** The top category that the choice of categories began with. */
  lastCategoryId?: Id;
  /** Goes on with the draft on this phone. */
  draft?: boolean;
};
