import type { PaymentSource } from '@/store/appSlice';

/** What is bought by itself once people are back from the payment app. */
export const PaymentScreen = {
  ACCOUNT_UPGRADE: 'accountUpgrade',
  COMBO: 'combo',
  PLACE_TO_HOMEPAGE: 'placeToHomePage',
  RENEW: 'renew',
  PROMOTION: 'promotion',
} as const satisfies Record<string, PaymentSource>;

const resumed: unknown[] = [...Object.values(PaymentScreen), 'add'];

/** Whether a screen waits for the return and goes on. All others are left for the account, which shows the money. */
export const isResumed = (source?: PaymentSource | null): source is PaymentSource => resumed.includes(source);
