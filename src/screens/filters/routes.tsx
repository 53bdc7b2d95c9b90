import { TitledPage } from '@/frames/TitledPage';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';

export type FilterRoutes = {
  BusinessDirectoryFilters: object;
  ItemsListFilters: { filterParams: object };
  MyItemsListFilters: object;
  UserItemsListFilters: object;
};

type CategoryRoutes = { CategorySelectorScreen: object & Titled };

declare module '@/routing/routeParams' {
  interface RouteParams extends FilterRoutes, CategoryRoutes {}
}

export const filterRoutes: RouteList<FilterRoutes> = {
  BusinessDirectoryFilters: { component: TitledPage, title: 'filters' },
  ItemsListFilters: { component: TitledPage, title: 'filters' },
  MyItemsListFilters: { component: TitledPage, title: 'filters' },
  UserItemsListFilters: { component: TitledPage, title: 'filters' },
};

export const categoryRoutes: RouteList<CategoryRoutes> = {
  CategorySelectorScreen: { component: TitledPage, title: navigationTitle('category') },
};
