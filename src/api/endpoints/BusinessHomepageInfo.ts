import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { HomepagePlacementStatus } from '@/common/enums';

/** A business's place on the homepage, and what it costs. All texts are ready to be shown. */
export type BusinessHomepageInfo = {
  error_msg?: string;
  errorMessage?: string;
  active?: boolean | number;
  title?: string;
  /**
   * For `HomepagePurchase`: `price`, `duration` and `valid_until`. For `UserBusinessHomepageScreen`: its rows, by their
   * labels.
   */
  params?: Record<string, string>;

  status?: HomepagePlacementStatus;
  title_description?: string;
  description?: string;
  promote_section?: { title?: string; text1?: string; text2?: string; text3?: string };
  help_topic_id?: Id;

  info?: string;
  payment_note?: string;
  button_label?: string;
  /** There is nothing to buy; `ok` tells whether that is good news. */
  message?: string;
  ok?: boolean | number;
};

export const businessHomepageInfoShape: Shape<BusinessHomepageInfo> = { params: {}, promote_section: {} };

export type HomepagePlacementReply = Pick<
  BusinessHomepageInfo,
  'error_msg' | 'errorMessage' | 'ok' | 'message' | 'info'
>;
