import { TitledPage } from '@/frames/TitledPage';
import type { RouteList } from '@/routing/routeList';
import type { Id } from '@/routing/routeParams';

type MyAdsRoutes = {
  MyItemsTabScreen: object | undefined;
  MyItemViewScreen: { item: { id: Id; title?: string }; mode?: number; categoryId?: Id };
};

type StatsRoutes = { ItemStatsScreen: { item: object } };

declare module '@/routing/routeParams' {
  interface RouteParams extends MyAdsRoutes, StatsRoutes {}
}

export const myAdsRoutes: RouteList<MyAdsRoutes> = {
  MyItemsTabScreen: { component: TitledPage, title: 'my_ads' },
  MyItemViewScreen: { component: TitledPage, title: ({ item }) => item.title },
};

/** Opens inside the tab that asks for it, and keeps the tab bar. */
export const statsRoutes: RouteList<StatsRoutes> = {
  ItemStatsScreen: { component: TitledPage, title: 'statistics' },
};
