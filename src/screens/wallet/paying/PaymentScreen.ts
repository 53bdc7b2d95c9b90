import type { PaymentSource } from '@/store/appSlice';

/** What goes on by itself once people are back from the payment app. */
export const PaymentScreen = {
  ACCOUNT_UPGRADE: 'accountUpgrade',
  COMBO: 'combo',
  PLACE_TO_HOMEPAGE: 'placeToHomePage',
  RENEW: 'renew',
  PROMOTION: 'promotion',
} as const satisfies Record<string, PaymentSource>;

export const isResumed = (source?: PaymentSource): source is PaymentSource =>
  Object.values<unknown>(PaymentScreen).includes(source);
