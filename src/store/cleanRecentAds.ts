import type { RecentAdsState } from './recentAdsSlice';

/** Drops the ids of viewed ads without a usable record, and the records of ads that are no longer in `adIds`. */
export function cleanRecentAds(recentAds: Partial<RecentAdsState>): Partial<RecentAdsState> {
  const ads = recentAds.ads ?? {};
  const adIds = (recentAds.adIds ?? []).filter((id) => ads[id]?.id);
  return { ...recentAds, ads: Object.fromEntries(adIds.map((id) => [id, ads[id]])), adIds };
}
