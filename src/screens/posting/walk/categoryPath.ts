/*
 * Builds the path shown for a category from the titles in the open routes and the category's own
 * title.
 */
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import { findCategory } from '@/store/categoryTree';

type Walk = { getState: () => { routes: { params?: object }[] } | undefined };

const SHOWN_CRUMBS = 2;

type Breadcrumbs = { firstItem: string; categoryData?: CategoryTree; categoryId?: Id };

/** The path to a category: the first crumb and the last ones. */
export function buildBreadcrumbTitle(navigation: Walk, { firstItem, categoryData, categoryId }: Breadcrumbs) {
  const titles = (navigation.getState()?.routes ?? []).flatMap(
    ({ params }) => (params as { navigationTitle?: string } | undefined)?.navigationTitle || [],
  );
  const title = findCategory(categoryData, categoryId)?.title;
  // The title is added unless a route has brought it already. With 'Ads' first, routes 'Transport'
  // and 'Cars' and the category 'Vans', the result is 'Ads › Cars › Vans'.
  const crumbs = title && !titles.includes(title) ? [...titles, title] : titles;
  return [firstItem, ...crumbs.slice(-SHOWN_CRUMBS)].join(' › ');
}
