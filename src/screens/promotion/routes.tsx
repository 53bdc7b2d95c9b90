import { TitledPage } from '@/frames/TitledPage';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';

type PromotionRoutes = {
  PromotionScreen: {
    item: object;
    defaultScreen?: string;
    isGuestUser?: boolean;
    reload?: () => void;
    can_add_top?: boolean;
    can_add_home?: boolean;
    can_add_label?: boolean;
  };
  AddBundleScreen:
    | { screen?: string; category?: unknown; subcategory?: unknown; isFromRenew?: boolean; onClose?: () => void }
    | undefined;
};

type BundleRoutes = { MyBundlesListScreen: object | undefined };
type AccountTypeRoutes = { UserAccountSelectionScreen: (object & Titled) | undefined };

declare module '@/routing/routeParams' {
  interface RouteParams extends PromotionRoutes, BundleRoutes, AccountTypeRoutes {}
}

export const promotionRoutes: RouteList<PromotionRoutes> = {
  PromotionScreen: { component: TitledPage, title: 'promote_your_ad', opening: 'bottom' },
  AddBundleScreen: { component: TitledPage, title: 'purchase_bundle', opening: 'bottom', swipe: 'horizontal' },
};

export const bundleRoutes: RouteList<BundleRoutes> = {
  MyBundlesListScreen: { component: TitledPage, title: 'bundles' },
};

export const accountTypeRoutes: RouteList<AccountTypeRoutes> = {
  UserAccountSelectionScreen: { component: TitledPage, title: navigationTitle() },
};
