import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { ComboPlans, Duration } from '@/common/enums';
import type { PostLabelData } from './PostLabelData';

/** One plan, with its prices in dram by the number of days. */
type PromotionPlan = { name?: string; /** Per cent. */ discount?: string } & { [days in Duration]?: number };

/** The plans with which a new ad can be promoted as it is posted. */
export type PromotionComboInfo = { [plan in ComboPlans]?: PromotionPlan } & {
  /** More form fields to send with a promoted ad. */
  info?: Record<string, Id>;
  /** The label that the largest plan adds. */
  label_info?: PostLabelData;
  /** Why there is no offer. */
  message?: string;
};

export const promotionComboShape: Shape<PromotionComboInfo> = {
  top_boost: {},
  full_boost: {},
  ultimate_boost: {},
  info: {},
  label_info: {},
};
