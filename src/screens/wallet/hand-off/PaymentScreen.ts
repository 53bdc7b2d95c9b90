import type { PaymentSource } from '@/store/appSlice';

/** Purchases that continue by themselves when people come back from the payment app. */
export const PaymentScreen = {
  ACCOUNT_UPGRADE: 'accountUpgrade',
  COMBO: 'combo',
  PLACE_TO_HOMEPAGE: 'placeToHomePage',
  RENEW: 'renew',
  PROMOTION: 'promotion',
} as const satisfies Record<string, PaymentSource>;

const resumed: unknown[] = [...Object.values(PaymentScreen), 'add'];

/** Whether the purchase continues on its own screen. For all others, the return link opens the account. */
export const isResumed = (source?: PaymentSource | null): source is PaymentSource => resumed.includes(source);
