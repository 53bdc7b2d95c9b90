import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { Id } from '@/api/replies';
import type { AdTypeEnum, MyAdsTabsEnum, PromotionType } from '@/common/enums';
import { lazyScreen } from '@/frames/lazyScreen';
import type { Route, RouteList } from '@/routing/routeList';

/** What to open for an ad once My ads is open: one flag at most; without one, its renewal. */
export type MyAdsRedirect = {
  redirectTo?: MyAdsTabsEnum;
  itemId?: Id;
  showEditedRejectedItem?: true;
  shouldShowRepublishBottomSheet?: true;
  shouldEditItem?: true;
  shouldPromote?: true;
  promotionType?: PromotionType;
};

/** Passed on after posting. Nothing reads `fromAdFlow` or the counts yet. */
type FromAdFlow = {
  fromAdFlow?: true;
  isFromConfirmationScreen?: true;
  activeCount?: number;
  inactiveCount?: number;
  pendingCount?: number;
  rejectedCount?: number;
  draftCount?: number;
};

/** What the previous screen knows of the ad. */
export type OpenedOwnAd = Pick<ItemCardData, 'id' | 'title' | 'category' | 'price' | 'thumb' | 'photos'>;

type MyAdsTabs = Record<MyAdsTabsEnum, object | undefined>;

type MyAdsRoutes = {
  /**
   * Without `screen`, the current list stays. `showBack` shows a back button even where My ads is the only screen of
   * its tab.
   */
  MyItemsTabScreen:
    ({ screen?: MyAdsTabsEnum; params?: object; showBack?: boolean } & MyAdsRedirect & FromAdFlow) | undefined;
  /** `mode` names the list that the ad was opened from. */
  MyItemViewScreen: { item?: OpenedOwnAd; mode: AdTypeEnum; categoryId?: Id };
};

type StatsRoutes = { ItemStatsScreen: { item: Pick<ItemCardData, 'id' | 'title'> } };

declare module '@/routing/routeParams' {
  interface RouteParams extends MyAdsRoutes, MyAdsTabs, StatsRoutes {}
}

const listOf = (title: string): Route<object | undefined> => ({
  component: lazyScreen(() => import('./lists/MyItemsScreen')),
  title,
});

export const myItemsTabs: RouteList<MyAdsTabs> = {
  MyActiveItemsScreen: listOf('active'),
  MyInactiveItemsScreen: listOf('inactive'),
  MyDraftItemsScreen: listOf('drafts'),
  MyPendingItemsScreen: listOf('in_moderation'),
  MyRejectedItemsScreen: listOf('rejected'),
};

export const myAdsRoutes: RouteList<MyAdsRoutes> = {
  MyItemsTabScreen: {
    component: lazyScreen(() => import('./MyItemsTabScreen')),
    title: 'my_ads',
    routes: myItemsTabs,
  },
  MyItemViewScreen: {
    component: lazyScreen(() => import('./view/MyItemViewScreen')),
    title: ({ item }) => item?.title,
  },
};

/** Opens inside the current tab, so that the tab bar stays. */
export const statsRoutes: RouteList<StatsRoutes> = {
  ItemStatsScreen: { component: lazyScreen(() => import('./stats/ItemStatsScreen')), title: 'statistics' },
};
