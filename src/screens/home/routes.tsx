import { lazy } from 'react';
import { TitledPage } from '@/frames/TitledPage';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';

export type HomeRoutes = {
  HomeScreen: undefined;
  ItemsListScreen: { isFromSavedSearchScreen?: boolean } | undefined;
  CategoryMenuScreen: (object & Titled) | undefined;
  BusinessDirectoryScreen: object | undefined;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends HomeRoutes {}
}

export const homeRoutes: RouteList<HomeRoutes> = {
  HomeScreen: { component: TitledPage, title: 'home' },
  ItemsListScreen: { component: lazy(() => import('./ItemsListScreen')) },
  CategoryMenuScreen: { component: TitledPage, title: navigationTitle('categories') },
  BusinessDirectoryScreen: { component: TitledPage, title: 'business_pages' },
};
