import type { RecentAdsState } from './recentAdsSlice';

/** Drops viewed ads without a usable record, and records that no id lists any more. */
export function cleanRecentAds(recentAds: Partial<RecentAdsState>): Partial<RecentAdsState> {
  const ads = recentAds.ads ?? {};
  const adIds = (recentAds.adIds ?? []).filter((id) => ads[id]?.id);
  return { ...recentAds, ads: Object.fromEntries(adIds.map((id) => [id, ads[id]])), adIds };
}
