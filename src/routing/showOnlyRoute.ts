import { CommonActions } from '@react-navigation/native';
import type { Navigation } from './openRoute';
import type { RouteName } from './routeParams';

/** Replaces all that is open by one route of the main stack, so that people can't go back past it. */
export function showOnlyRoute(navigation: Navigation, name: RouteName) {
  const outer = navigation.getParent();
  if (outer) showOnlyRoute(outer, name);
  else navigation.dispatch(CommonActions.reset({ routes: [{ name }] }));
}
