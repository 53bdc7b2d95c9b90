/*
 * Registers the saved-items screen: the module declaration adds its parameters to the app-wide
 * route types, and the component is imported lazily through `lazyScreen`.
 */
import { lazyScreen } from '@/frames/lazyScreen';
import type { InnerRoute, RouteList } from '@/routing/routeList';

type SavedTabs = { ads: undefined; users: undefined; searches: undefined; recent_ads: undefined };

type SavedRoutes = { SavedItemsScreen: InnerRoute<SavedTabs> | undefined };

declare module '@/routing/routeParams' {
  interface RouteParams extends SavedRoutes {}
}

export const savedRoutes: RouteList<SavedRoutes> = {
  SavedItemsScreen: { component: lazyScreen(() => import('./SavedItemsTabs')) },
};
