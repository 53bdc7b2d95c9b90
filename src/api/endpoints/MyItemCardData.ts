import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { EditedAdStatus } from '@/common/enums';
import { type ItemCardData, itemCardShape } from './ItemCardData';

/** Means yes if it is truthy. Mind that the string "0" is, too. */
type Flag = boolean | number | string | null;

/** How the moderation of an ad's edited version ended. */
export type EditedPostInfo = {
  type?: EditedAdStatus;
  /** 0 while the edited version is still in moderation. */
  status?: Id;
  closable?: Flag;
  /** One message in parts; a "link" leads to the edited version. */
  texts?: { type?: string; text?: string }[];
  /** Reasons are of the type "child". */
  rejections?: { type?: string; message?: string }[];
};

/** An ad as its owner finds it in My ads. */
export type MyItemCardData = ItemCardData & {
  top?: Flag;
  homepage?: Flag;

  num_viewed?: Id;
  /** Whether the ad has a statistics screen. */
  stats?: Flag;
  contact_requests?: Id;
  conversion?: Id;
  added_to_favorites?: Id;

  /** How long the ad stays, and how much of that time is left. */
  valid_until?: string;
  valid?: string;
  is_expired?: Flag;
  is_expiring?: Flag;
  expired_date?: string;
  /** When a draft will be deleted. */
  expired?: string;

  can_renew?: Flag;
  can_republish?: Flag;
  can_edit?: Flag;
  can_add_top?: Flag;
  can_add_home?: Flag;
  can_add_label?: Flag;
  has_photo?: Flag;
  bump_count?: number;

  /** The moderator's words on a rejected ad. */
  note?: string;
  can_fix?: Flag;
  fix_button_title?: string;
  delete_prompt_message?: string;
  edited_post?: EditedPostInfo;

  /** The category that the server proposes to move the ad to, with its parents. */
  suggested_category_id?: Id;
  suggested_category_sub_id?: Id;
  suggested_category_parent_id?: Id;
  category_change_note?: string;
};

export const myItemCardShape: Shape<MyItemCardData> = {
  ...itemCardShape,
  edited_post: { texts: [{}], rejections: [{}] },
};
