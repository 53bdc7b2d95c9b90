import type { Id } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';

/**
 * Each step of posting passes all of this on to the next one.
 *
 * The words of posting:
 * - copy: The server makes one of each new ad, for its preview. Posting turns the copy into the ad. Its id is `dp`.
 * - replaced ad: An ad that was rejected in its category, and is posted again in another one. Its id is `pp`.
 * - draft: An unfinished ad. This phone keeps one of them, the server those in My Ads.
 */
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
