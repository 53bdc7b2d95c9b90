/*
 * Describes the active and expired bundle tabs for the tab navigator. A screen's module is
 * imported when lazyScreen calls its loader, not together with this list.
 */
import { lazyScreen } from '@/frames/lazyScreen';
import type { RouteList } from '@/routing/routeList';

export type BundleTabs = { MyActiveBundlesScreen: undefined; MyExpiredBundlesScreen: undefined };

export const bundleTabs: RouteList<BundleTabs> = {
  MyActiveBundlesScreen: {
    component: lazyScreen(() => import('./MyActiveBundlesScreen')),
    title: 'bundles_active_tab',
  },
  MyExpiredBundlesScreen: {
    component: lazyScreen(() => import('./MyExpiredBundlesScreen')),
    title: 'bundles_expired_tab',
  },
};
