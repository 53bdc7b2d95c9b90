import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';

/** Ads paid in advance. */
export type BundleData = {
  /** How many are left of the `from` that were paid. */
  available?: number;
  from?: number;
  /** In seconds. */
  expirationDate?: number;
  /** The category for which another bundle can be bought, then its parents. */
  categoryIds?: Id[];
};

export const bundleShape: Shape<BundleData> = { categoryIds: [] };
