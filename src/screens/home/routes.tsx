/*
 * Lists the home screens twice: `HomeRoutes` gives the parameters that each takes, `homeRoutes`
 * its component and, for some, a title or key. `RouteList<HomeRoutes>` ties the two together, so a
 * new screen needs an entry in both. Screens wrapped in `lazyScreen` have their code imported
 * separately.
 */
import type { CategoryRow } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import HomeScreen from './HomeScreen';

type HomeRoutes = {
  HomeScreen: undefined;
  ItemsListScreen: { isFromSavedSearchScreen?: boolean } | undefined;
  /** Without `categoryId`, it shows the top level. */
  CategoryMenuScreen: ({ categoryId?: Id; row?: CategoryRow } & Titled) | undefined;
  BusinessDirectoryScreen: undefined;
};

/**
 * Declaration merging: adds these screens to the app's shared parameter types.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends HomeRoutes {}
}

export const homeRoutes: RouteList<HomeRoutes> = {
  // Not lazy: the app opens here.
  HomeScreen: { component: HomeScreen },
  ItemsListScreen: { component: lazyScreen(() => import('./results/ItemsListScreen')) },
  CategoryMenuScreen: {
    component: lazyScreen(() => import('./CategoryMenuScreen')),
    title: navigationTitle('categories'),
    // Keeps categories apart: `categoryId` 12 gives 'categories_12', and the top level
    // 'categories_0'.
    key: ({ categoryId = 0 }) => `categories_${categoryId}`,
  },
  BusinessDirectoryScreen: {
    component: lazyScreen(() => import('./directory/BusinessDirectoryScreen')),
    title: 'business_pages',
  },
};
