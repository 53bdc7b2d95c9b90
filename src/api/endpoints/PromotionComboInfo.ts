import type { Shape } from '@/api/makeSound';
import type { Id } from '@/api/replies';
import type { ComboPlans, Duration } from '@/common/enums';
import type { PostLabelData } from './PostLabelData';

/** One plan, with its prices in dram by the number of days. */
type PromotionPlan = { name?: string; /** Per cent. */ discount?: string } & { [days in Duration]?: number };

/** What a new ad can be promoted with as it is posted. */
export type PromotionComboInfo = { [plan in ComboPlans]?: PromotionPlan } & {
  /** Parts that a promoted ad is sent with. */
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
