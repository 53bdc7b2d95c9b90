import { lazy } from 'react';
import type { RouteList } from '@/routing/routeList';

export type BundleTabs = { MyActiveBundlesScreen: undefined; MyExpiredBundlesScreen: undefined };

export const bundleTabs: RouteList<BundleTabs> = {
  MyActiveBundlesScreen: { component: lazy(() => import('./MyActiveBundlesScreen')), title: 'bundles_active_tab' },
  MyExpiredBundlesScreen: { component: lazy(() => import('./MyExpiredBundlesScreen')), title: 'bundles_expired_tab' },
};
