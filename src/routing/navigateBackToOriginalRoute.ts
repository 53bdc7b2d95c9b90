import { CommonActions } from '@react-navigation/native';
import { type Navigation, replaceRoute } from './openRoute';
import type { RouteName } from './routeParams';

type OriginalRoute = { name: string; params?: object };

/** Leaves the sign-in stack, for the guarded route whose place it took if there is one. */
export function navigateBackToOriginalRoute(navigation: Navigation, params?: { originalRoute?: OriginalRoute }) {
  const parent = navigation.getParent();
  const { originalRoute } = params ?? {};
  if (!parent) return;
  if (originalRoute) replaceRoute(parent, originalRoute.name as RouteName, originalRoute.params as never);
  else parent.dispatch(CommonActions.goBack());
}
