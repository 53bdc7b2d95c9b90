import type { PromotionComboInfo } from '@/api/endpoints/PromotionComboInfo';
import { ComboPlans, Duration } from '@/common/enums';
import type { SubmitPart } from '../submitParts';

export const durations = [Duration.THREE_DAYS, Duration.SEVEN_DAYS, Duration.FOURTEEN_DAYS] as const;

/** The next longer duration; the longest stays as it is. */
export const getExtraDuration = (days: Duration): Duration => durations[durations.indexOf(days) + 1] ?? days;

export type ComboChoice = { plan: ComboPlans; days: Duration; isHighlighted: boolean };

/** The plans that are on offer, from the smallest to the largest. */
export const plansOf = (offer: PromotionComboInfo) => Object.values(ComboPlans).filter((plan) => offer[plan]);

/** The form-data fields that a promotion adds to those of the ad. */
export const comboParts = (offer: PromotionComboInfo, { plan, days, isHighlighted }: ComboChoice): SubmitPart[] => [
  ['highlight_selected', isHighlighted ? '1' : '0'],
  ['selected_combo', plan],
  ['selected_duration', String(days)],
  ['selected_price', String(offer[plan]?.[days] ?? '')],
  ...Object.entries(offer.info ?? {}).map(([name, value]): SubmitPart => [name, String(value)]),
];
