import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { type Navigation, replaceRoute } from './openRoute';
import type { RouteName } from './routeParams';

type OriginalRoute = { name: string; params?: object; key?: string };

const holds = ({ routes }: NavigationState | PartialState<NavigationState>, key: string): boolean =>
  routes.some((route) => route.key === key || (!!route.state && holds(route.state, key)));

/** Leaves the sign-in stack: back to the screen that asked for the login, or opens it anew if it was replaced. */
export function navigateBackToOriginalRoute(navigation: Navigation, params?: { originalRoute?: OriginalRoute }) {
  const parent = navigation.getParent();
  const state = parent?.getState();
  const { originalRoute } = params ?? {};
  if (!parent) return;
  const isBeneath = !!originalRoute?.key && !!state && holds(state, originalRoute.key);
  if (originalRoute && !isBeneath) replaceRoute(parent, originalRoute.name as RouteName, originalRoute.params as never);
  else parent.dispatch(CommonActions.goBack());
}
