/*
 * Registers the screens for promoting an ad, buying bundles and choosing an account plan, as three
 * lists that are each typed by their own map of parameters. The same maps are merged into the
 * app's `RouteParams`, so a route and its parameters have to be changed together here. Components
 * are given as import functions, so loading the routes doesn't by itself load the screens.
 */
import type { Id } from '@/api/replies';
import type { PromotionType } from '@/common/enums';
import { lazyScreen } from '@/frames/lazyScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type { PromotedAd } from './promotionRules';
import { type BundleTabs, bundleTabs } from './bundles/bundleTabs';

type PromotionRoutes = {
  PromotionScreen: {
    item: PromotedAd;
    /** The service that is chosen at first. */
    defaultScreen?: PromotionType;
    /** The person isn't the ad's owner. */
    isGuestUser?: boolean;
  };
  /**
   * All fields are optional and the whole object may be left out, so the screen must cope with no
   * parameters.
   */
  AddBundleScreen:
    | {
        screen?: string;
        category?: Id;
        subcategory?: Id;
        isFromRenew?: boolean;
        /**
         * Called after a bundle was bought. If another screen covers this one: at once with `hasLeft`, and again when
         * people are back.
         */
        onClose?: (hasLeft?: boolean) => void;
      }
    | undefined;
};

type BundleRoutes = { MyBundlesListScreen: object | undefined };
type AccountTypeRoutes = { UserAccountSelectionScreen: (object & Titled) | undefined };

/**
 * Two maps that give one route name different parameter types fail to compile here.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends PromotionRoutes, BundleRoutes, BundleTabs, AccountTypeRoutes {}
}

export const promotionRoutes: RouteList<PromotionRoutes> = {
  PromotionScreen: {
    component: lazyScreen(() => import('./PromotionScreen')),
    title: 'promote_your_ad',
    // Ad 12 with `top` gives `PromotionScreen12_top`, and without a service
    // `PromotionScreen12_undefined`. The same ad opened for another service therefore has another
    // key.
    key: ({ item, defaultScreen }) => `PromotionScreen${item.id}_${defaultScreen}`,
    opening: 'bottom',
  },
  AddBundleScreen: {
    component: lazyScreen(() => import('./bundles/AddBundleScreen')),
    title: 'purchase_bundle',
    signedIn: true,
    opening: 'bottom',
    swipe: 'horizontal',
  },
};

/**
 * The tabs are nested under the list screen; their parameters come from `BundleTabs`, so
 * `BundleRoutes` only types the outer screen.
 */
export const bundleRoutes: RouteList<BundleRoutes> = {
  MyBundlesListScreen: {
    component: lazyScreen(() => import('./bundles/MyBundlesTabScreen')),
    title: 'bundles',
    routes: bundleTabs,
  },
};

export const accountTypeRoutes: RouteList<AccountTypeRoutes> = {
  UserAccountSelectionScreen: {
    component: lazyScreen(() => import('./plans/UserAccountSelectionScreen')),
    title: navigationTitle(),
  },
};
