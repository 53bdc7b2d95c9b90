import { CommonActions } from '@react-navigation/native';
import type { Navigation } from './openRoute';
import type { RouteName } from './routeParams';

/** Puts a route of the main stack in the place of all that is open, so that nothing leads back past it. */
export function showOnlyRoute(navigation: Navigation, name: RouteName) {
  const outer = navigation.getParent();
  if (outer) showOnlyRoute(outer, name);
  else navigation.dispatch(CommonActions.reset({ routes: [{ name }] }));
}
