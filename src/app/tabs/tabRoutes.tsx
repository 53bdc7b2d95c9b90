/*
 * Defines the bottom tabs: the screens that each can open, with its title, icon and navigator.
 * Each list of routes is merged from the routes of features and then serves three ends: the tab's
 * stack, its `routes` field and the types of its parameters. All tabs but the home tab go through
 * `withProtectedScreen`, together with the page for signed-out people. `TabNavigator` reads the
 * finished table.
 */
import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';
import type { TabsEnum } from '@/common/enums';
import { NoAdsIcon } from '@/frames/NoAdsIcon';
import type { AnyRouteList, InnerRoute, Route } from '@/routing/routeList';
import type { RouteName, RouteParams } from '@/routing/routeParams';
import { accountRoutes, helpRoutes, profileRoutes } from '@/screens/account/routes';
import { locationRoutes } from '@/screens/ad/routes';
import { businessFormRoutes, businessRoutes, resumeRoutes } from '@/screens/business/routes';
import { homeRoutes } from '@/screens/home/routes';
import { messageListRoutes, notificationRoutes } from '@/screens/messages/routes';
import { myAdsRoutes, statsRoutes } from '@/screens/my-ads/routes';
import { itemEditRoutes, postingRoutes } from '@/screens/posting/routes';
import { accountTypeRoutes, bundleRoutes } from '@/screens/promotion/routes';
import { savedRoutes } from '@/screens/saved/routes';
import { myReviewsRoutes } from '@/screens/seller/routes';
import { walletRoutes } from '@/screens/wallet/routes';
import { pickerRoutes } from '../appRoutes';
import { createStack } from '@/frames/createStack';
import { AccountProtectedScreen } from './AccountProtectedScreen';
import { FavoriteAdsIcon } from './FavoriteAdsIcon';
import { NoMessageIcon } from './NoMessageIcon';
import { ProtectedScreen } from './ProtectedScreen';
import addIcon from './tab_add.svg';
import chatIcon from './tab_chat.svg';
import heartIcon from './tab_heart.svg';
import homeIcon from './tab_home.svg';
import profileIcon from './tab_profile.svg';
import { withProtectedScreen } from './withProtectedScreen';

/**
 * Spreading merges by route name, and a later list replaces an earlier entry of the same name.
 * `statsRoutes` is in several tabs, so that its screens can open inside the stack of the current
 * one.
 */
const homeTab = { ...homeRoutes, ...statsRoutes };

/**
 * Borrows a single screen from the home routes, so the list opens without leaving this tab.
 */
const savedItemsTab = { ...savedRoutes, ItemsListScreen: homeRoutes.ItemsListScreen };

/**
 * Takes only one screen of the wallet, while `accountTab` has all of `walletRoutes`.
 */
const itemAddTab = {
  ...postingRoutes,
  UserWalletScreen: walletRoutes.UserWalletScreen,
  ...resumeRoutes,
  ...itemEditRoutes,
  ...pickerRoutes,
  ...locationRoutes,
  ...statsRoutes,
  ...helpRoutes,
};

const messagesTab = { ...messageListRoutes, ...statsRoutes };

/**
 * Shares the resume, edit, picker, stats, location and help groups with `itemAddTab`, so a route
 * added to one of them reaches both tabs.
 */
const accountTab = {
  ...accountRoutes,
  ...businessRoutes,
  ...myAdsRoutes,
  ...bundleRoutes,
  ...businessFormRoutes,
  ...profileRoutes,
  ...accountTypeRoutes,
  ...notificationRoutes,
  ...myReviewsRoutes,
  ...resumeRoutes,
  ...itemEditRoutes,
  ...pickerRoutes,
  ...statsRoutes,
  ...locationRoutes,
  ...walletRoutes,
  ...helpRoutes,
};

/**
 * The parameters of a tab: a route inside it, or undefined when the tab is opened without naming
 * one. The intersection with `RouteName` is needed because `Pick` accepts only keys of
 * `RouteParams`.
 */
type Inside<Routes extends AnyRouteList> = InnerRoute<Pick<RouteParams, keyof Routes & RouteName>> | undefined;

/**
 * Each entry has to name the same list as the tab's `createStack` call below; otherwise the types
 * would allow screens that the tab doesn't have.
 */
type TabRoutes = {
  HomeTab: Inside<typeof homeTab>;
  SavedItemsTab: Inside<typeof savedItemsTab>;
  ItemAddTab: Inside<typeof itemAddTab>;
  MessagesTab: Inside<typeof messagesTab>;
  AccountTab: Inside<typeof accountTab>;
};

declare module '@/routing/routeParams' {
  // Has to be an interface, as a type alias can't merge with the existing declaration. The body is
  // empty because the members come from `TabRoutes`.
  interface RouteParams extends TabRoutes {}
}

/**
 * `title` is a translation key; `TabNavigator` translates it on render, so this table doesn't
 * depend on the language.
 */
type TabRoute = Route<never> & { title: string; icon: FC<SvgProps> };

/** The bottom tabs from left to right, in the order of `TabsEnum`. */
export const tabRoutes: Record<keyof typeof TabsEnum, TabRoute> = {
  HomeTab: { component: createStack(homeTab), routes: homeTab, title: 'home', icon: homeIcon },
  SavedItemsTab: {
    component: withProtectedScreen(
      createStack(savedItemsTab),
      <ProtectedScreen
        title="favorites"
        text="save_ads_login_prompt"
        icon={FavoriteAdsIcon}
        trackingValue="Favorites"
      />,
    ),
    routes: savedItemsTab,
    title: 'favorites',
    icon: heartIcon,
  },
  ItemAddTab: {
    component: withProtectedScreen(
      createStack(itemAddTab),
      <ProtectedScreen title="add_item" text="post_an_ad_login_prompt" icon={NoAdsIcon} trackingValue="Post an Ad" />,
    ),
    routes: itemAddTab,
    title: 'add_item',
    icon: addIcon,
  },
  MessagesTab: {
    component: withProtectedScreen(
      createStack(messagesTab),
      <ProtectedScreen title="messages" text="messages_login_prompt" icon={NoMessageIcon} trackingValue="Messages" />,
    ),
    routes: messagesTab,
    title: 'messages',
    icon: chatIcon,
  },
  AccountTab: {
    component: withProtectedScreen(createStack(accountTab), <AccountProtectedScreen />),
    routes: accountTab,
    title: 'my_account',
    icon: profileIcon,
  },
};
