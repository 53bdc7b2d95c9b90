import type { Id } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';

/** Each step of posting passes all of this on to the next one. */
export type PostingStep = {
  categoryId: Id;
  /** `adType`: such as sale or rent; `adSubType`: such as new or used. Only in categories that ask for them. */
  adType?: Id;
  adSubType?: Id;
  /** One of the types that the form's definition lists; some change the form (see `AdKind`). */
  type?: Id;
  /** What the placement costs; 0 if a bundle pays. */
  adPrice?: number;
  /** The ad that is being edited, and the list that it is in; neither for a new ad. */
  editId?: Id;
  mode?: AdTypeEnum;
  /** Continues the draft on this phone. */
  draft?: boolean;
};
