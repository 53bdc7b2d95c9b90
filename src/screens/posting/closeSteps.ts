import { StackActions } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';
import { itemEditRoutes, postingRoutes } from './routes';

/** Closes all steps of posting or editing an ad, back to the screen where it began. */
export function closeSteps(navigation: Navigation) {
  const { routes = [] } = navigation.getState() ?? {};
  const last = routes.findLastIndex(({ name }) => !(name in postingRoutes || name in itemEditRoutes));
  navigation.dispatch(StackActions.pop(routes.length - 1 - Math.max(last, 0)));
}
