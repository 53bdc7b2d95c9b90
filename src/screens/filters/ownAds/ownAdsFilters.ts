import type { Id } from '@/api/replies';

/** The filters of a list of own ads, as they are sent to the server. */
export type OwnAdsFilters = {
  /** Category, -1 for all. */
  c: Id;
  /** Place, 0 for everywhere. */
  n: Id;
  rep: number;
  ren: number;
  pa: number;
};

export const noOwnAdsFilters: OwnAdsFilters = { c: -1, n: 0, rep: 0, ren: 0, pa: 0 };

export const readOwnAdsFilters = ({ c, n, rep, ren, pa }: Partial<OwnAdsFilters> = {}): OwnAdsFilters => ({
  c: c || -1,
  n: n || 0,
  rep: rep || 0,
  ren: ren || 0,
  pa: pa || 0,
});

export const areOwnAdsFiltersActive = ({ c, n, rep, ren, pa }: OwnAdsFilters) =>
  Number(c) !== -1 || [n, rep, ren, pa].some((value) => Number(value) !== 0);
