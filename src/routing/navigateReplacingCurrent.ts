import { CommonActions } from '@react-navigation/native';
import { TabsEnum } from '@/common/enums';
import { navigationRef } from './navigationRef';
import type { RouteName, RouteParams } from './routeParams';

/** Replaces the main stack's current route with a new tab navigator, and opens `tab` with only the given screen. */
export function navigateReplacingCurrent<Name extends RouteName>(
  tab: TabsEnum,
  name: Name,
  params?: RouteParams[Name],
) {
  navigationRef.dispatch((state) => {
    const tabRoutes = Object.keys(TabsEnum).map((tabName, index) => ({
      name: tabName,
      ...(index === tab && { state: { index: 0, routes: [{ name, params }] } }),
    }));
    const tabs = { name: 'TabsNavigator', state: { index: tab, routes: tabRoutes } };
    const routes = [...state.routes.slice(0, state.index), tabs];
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state);
  });
}
