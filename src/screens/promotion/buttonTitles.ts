/*
 * Gives the title key of the button for each promotion type.
 */
import type { PromotionType } from '@/common/enums';

export const buttonTitles = {
  top: 'add_to_top',
  homepage: 'place_homepage',
  label: 'add_label',
} as const satisfies Record<PromotionType, string>;
