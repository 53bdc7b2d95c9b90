import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import type { RecentAdsState } from '@/store/recentAdsSlice';
import { buildBreadcrumbPath } from '@/store/categoryTree';

/** The title of the top category that a category belongs to; its id if it no longer exists. */
const getTopTitle = (tree: CategoryTree, id: Id) => buildBreadcrumbPath(tree, Number(id))[0]?.title ?? String(id);

/**
 * The top categories of the viewed ads, as filter options. The value is the first category viewed in each. Only the
 * last 300 ads are kept, so `categoryIds` may hold categories without an ad.
 */
export function getCategoryOptions(
  { ads, adIds, categoryIds }: RecentAdsState,
  tree: CategoryTree,
): Record<string, number> {
  const present = new Set(adIds.map((id) => String(ads[id]?.category_id)));
  const options: Record<string, number> = {};
  for (const id of categoryIds) if (present.has(String(id))) options[getTopTitle(tree, id)] = id;
  return options;
}

/** The ids of the ads to show, the last viewed first. `adIds` may contain one ad twice: as a number and as a string. */
export function getShownAds({ ads, adIds }: RecentAdsState, tree: CategoryTree, categoryId?: number): string[] {
  const ids = [...new Set(adIds.map(String))];
  if (categoryId === undefined) return ids;
  const title = getTopTitle(tree, categoryId);
  const isBelow = new Map<Id | undefined, boolean>();
  return ids.filter((id) => {
    const { category_id: category = '' } = ads[id] ?? {};
    if (!isBelow.has(category)) isBelow.set(category, getTopTitle(tree, category) === title);
    return isBelow.get(category);
  });
}
