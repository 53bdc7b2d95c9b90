import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import { findCategory } from '@/store/categoryTree';

type WalkedRoute = { params?: object; state?: { routes: WalkedRoute[]; index?: number } };
type Walk = { getState: () => { routes: WalkedRoute[]; index: number } | undefined };

/** Each level's parameters contain those of the level before, so the innermost id is the top category's. */
function findCategoryId(params: unknown): Id | undefined {
  if (typeof params !== 'object' || params === null) return undefined;
  const { categoryId } = params as { categoryId?: Id };
  return Object.values(params).reduce<Id | undefined>((found, value) => findCategoryId(value) ?? found, categoryId);
}

export function findLastCategoryId(routes: WalkedRoute[], index = routes.length - 1): Id | undefined {
  for (const { params, state } of routes.slice(0, index + 1).reverse()) {
    const found = findCategoryId(params) ?? (state && findLastCategoryId(state.routes, state.index));
    if (found !== undefined) return found;
  }
  return undefined;
}

/** The top category that people chose first on this stack. */
export function getLastCategoryId(navigation: Walk) {
  const { routes, index } = navigation.getState() ?? { routes: [], index: 0 };
  return findLastCategoryId(routes, index);
}

const SHOWN_CRUMBS = 2;

type Breadcrumbs = { firstItem: string; categoryData?: CategoryTree; categoryId?: Id };

/** The path to a category: the first crumb and the last ones. */
export function buildBreadcrumbTitle(navigation: Walk, { firstItem, categoryData, categoryId }: Breadcrumbs) {
  const titles = (navigation.getState()?.routes ?? []).flatMap(
    ({ params }) => (params as { navigationTitle?: string } | undefined)?.navigationTitle || [],
  );
  const title = findCategory(categoryData, categoryId)?.title;
  const crumbs = title && !titles.includes(title) ? [...titles, title] : titles;
  return [firstItem, ...crumbs.slice(-SHOWN_CRUMBS)].join(' › ');
}
