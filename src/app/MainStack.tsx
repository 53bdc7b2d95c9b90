/*
 * Joins the route lists of all features into one table and builds the main stack from it. Most of
 * the work happens on import: the lists are combined, the table is registered, the listener that
 * closes the settings is started, and the navigator is created. Navigators nested in the table
 * carry both their component and their list of inner routes, and these two have to agree. The
 * types add the navigators' parameters to the shared `RouteParams`.
 */
import { StyleSheet, View } from 'react-native';
import { TabBarProvider } from '@/frames/TabBarProvider';
import { lazyScreen } from '@/frames/lazyScreen';
import { useIsCovered } from '@/platform/coverRest';
import type { AnyRouteList, InnerRoute, Route } from '@/routing/routeList';
import type { RouteName, RouteParams } from '@/routing/routeParams';
import { setRouteTable } from '@/routing/routeTable';
import {
  contactRoutes,
  deletionRoutes,
  helpRoutes,
  profileRoutes,
  settingsRoutes,
  supportRoutes,
} from '@/screens/account/routes';
import { adRoutes, locationRoutes } from '@/screens/ad/routes';
import { announcementRoutes } from '@/screens/announcements/routes';
import { authRoutes } from '@/screens/auth/routes';
import { businessFormRoutes, resumeRoutes, verificationRoutes } from '@/screens/business/routes';
import { categoryRoutes, filterRoutes } from '@/screens/filters/routes';
import { messageRoutes } from '@/screens/messages/routes';
import { accountTypeRoutes, promotionRoutes } from '@/screens/promotion/routes';
import { reviewRoutes, sellerRoutes } from '@/screens/seller/routes';
import { appRoutes, pickerRoutes } from './appRoutes';
import { AuthNavigator } from './AuthNavigator';
import { closeSettingsWithSession } from './closeSettingsWithSession';
import { createStack } from '@/frames/createStack';
import { TabNavigator } from './tabs/TabNavigator';
import { tabRoutes } from './tabs/tabRoutes';

/** Adds the same settings to each route. */
const withEach = <Routes extends AnyRouteList>(routes: Routes, common: Partial<Route<never>>) =>
  Object.fromEntries(Object.entries(routes).map(([name, route]) => [name, { ...route, ...common }])) as Routes;

/**
 * The forms' pickers are part of this stack, so they open inside it. `swipe: false` is spread last
 * and overrides what a route sets itself.
 */
const filtersStack = withEach(
  { ...filterRoutes, ...pickerRoutes, ...categoryRoutes, ...locationRoutes },
  { swipe: false },
);

/**
 * `signedIn` marks the pages that `closeSettingsWithSession` closes when the session ends, so a
 * new page that needs a session belongs in the inner group. `withEach` copies each route, so
 * `UserEmailChangeScreen` gets the mark here but not in `authRoutes`.
 */
const settingsStack = {
  ...supportRoutes,
  ...helpRoutes,
  ...withEach(
    {
      ...profileRoutes,
      ...settingsRoutes,
      ...businessFormRoutes,
      ...accountTypeRoutes,
      UserEmailChangeScreen: authRoutes.UserEmailChangeScreen,
    },
    { signedIn: true },
  ),
  ...locationRoutes,
};

/**
 * The intersection with `RouteName` drops names that `RouteParams` doesn't declare, which `Pick`
 * would reject.
 */
type Inside<Routes extends AnyRouteList> = InnerRoute<Pick<RouteParams, keyof Routes & RouteName>>;

type NavigatorRoutes = {
  TabsNavigator: Inside<typeof tabRoutes> | undefined;
  AuthNavigator: Inside<typeof authRoutes> | undefined;
  FiltersNavigator: Inside<typeof filtersStack>;
  /**
   * `Partial` lets a caller pass `{ useHorizontalTransition: true }` without naming an inner page.
   */
  SettingsNavigator: (Partial<Inside<typeof settingsStack>> & { useHorizontalTransition?: boolean }) | undefined;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends NavigatorRoutes {}
}

// Checked inline, so that the bundler leaves the page out of other builds.
const kitRoutes: AnyRouteList = process.env.EXPO_PUBLIC_KIT_PAGE
  ? {
      KitNavigator: { component: lazyScreen(() => import('./kit/KitPage')) },
      KitBackStack: { component: lazyScreen(() => import('./kit/KitBackStack')) },
      KitModalStack: { component: lazyScreen(() => import('./kit/KitModalStack')), opening: 'bottom' },
    }
  : {};

/**
 * Where two lists share a name, the later one wins. `helpRoutes` are in the settings stack as
 * well, so help pages can open in either place.
 */
const mainRoutes: AnyRouteList = {
  TabsNavigator: { component: TabNavigator, routes: tabRoutes },
  AuthNavigator: {
    component: AuthNavigator,
    routes: authRoutes,
    opening: 'bottom',
    swipe: false,
  },
  FiltersNavigator: { component: createStack(filtersStack, { showBack: true }), routes: filtersStack, swipe: false },
  SettingsNavigator: {
    component: createStack(settingsStack, { showBack: true }),
    routes: settingsStack,
    title: 'settings',
    // Chosen for each opening from its parameters: without the flag the settings come up from the
    // bottom.
    opening: ({ useHorizontalTransition }: { useHorizontalTransition?: boolean }) =>
      useHorizontalTransition ? 'right' : 'bottom',
  },
  ...promotionRoutes,
  ...reviewRoutes,
  ...deletionRoutes,
  ...appRoutes,
  ...announcementRoutes,
  ...adRoutes,
  ...sellerRoutes,
  ...messageRoutes,
  ...contactRoutes,
  ...verificationRoutes,
  ...resumeRoutes,
  ...helpRoutes,
  AddressSelectorScreen: locationRoutes.AddressSelectorScreen,
  ...kitRoutes,
};

setRouteTable(mainRoutes);
// Needs the list with the `signedIn` marks. The function that would stop the listener is dropped,
// so it runs as long as the app.
closeSettingsWithSession(settingsStack);

/**
 * Created once, outside the component: a new component type on each render would remount all
 * screens.
 */
const Stack = createStack(mainRoutes);

/** The tabs and the screens over them. While a sheet or a message covers them, screen readers can't reach them. */
export function MainStack() {
  const isCovered = useIsCovered();

  return (
    <TabBarProvider>
      <View
        // Otherwise React Native would keep this view only while it is covered, and remount all screens each time.
        collapsable={false}
        importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
        style={styles.screens}
      >
        <Stack />
      </View>
    </TabBarProvider>
  );
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
