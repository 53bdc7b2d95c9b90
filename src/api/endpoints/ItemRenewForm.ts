import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import { type BundleData, bundleShape } from './BundleData';

/** The rows of the form's section; a refused form has `errors` beside that section. */
type RenewSection = {
  /**
   * The intervals of automatic renewal: label to value. Each value equals its index in the list; the first interval is
   * "never".
   */
  repeat?: { data?: Record<string, Id> };
  /** The keys of `data` are the numbers of renewals to choose from; `{ 0: 0 }` means that there is no choice. */
  renew_count?: { data?: Record<string, unknown>; value?: Id };
};

/** The server's offer for renewing an ad with the options chosen so far. Times are in Unix seconds. */
export type ItemRenewForm = {
  /** Set if the server refuses; there is no form then. */
  error?: boolean | number | string;
  formData?: Record<string, RenewSection>;
  infoData?: {
    price?: Id;
    bundle?: BundleData;
    autorenewDates?: number[];
    appliedAutorenewsCount?: number;
    nextRenewTimestamp?: number;
    isRenewed?: boolean | number;
    republishText?: string;
    paidRenewTexts?: unknown[];
    inPaidRenewPeriod?: boolean | number;
    nextFreeRenewDateString?: string;
    expirationDate?: number;
    /** Spelled so by the server. */
    isUserIndividiual?: boolean | number;
  };
};

export const itemRenewFormShape: Shape<ItemRenewForm> = {
  formData: { '*': { repeat: { data: {} }, renew_count: { data: { '*': 'any' } } } },
  infoData: { bundle: bundleShape, autorenewDates: [], paidRenewTexts: ['any'] },
};
