import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { findForm } from './findForm';
import { navigationRef } from './navigationRef';
import { resolveRoute } from './routeAliases';
import type { RouteName, RouteParams } from './routeParams';
import { getPathTo, getRouteKey } from './routeTable';
import type { ScreenNavigation } from './whenInFront';

/** A screen's navigation, or the app-wide reference. */
export type Navigation = {
  dispatch: (action: NavigationAction) => void;
  getState: () => NavigationState | undefined;
  getParent: () => (Navigation & ScreenNavigation) | undefined;
  isFocused: () => boolean;
};

type Options = {
  /** Adds an instance even if the route is open already. */
  push?: boolean;
  /** Whether the route is the first screen of a navigator that is opened for it. */
  initial?: boolean;
};

export type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name], options?: Options]
  : [params: RouteParams[Name], options?: Options];

type Inner = { screen?: string; params?: object; initial?: boolean };

const isMounted = (state?: NavigationState | PartialState<NavigationState>): state is NavigationState =>
  state?.stale === false;

const getNavigatorState = (navigation: Navigation) =>
  navigation === navigationRef ? navigationRef.getRootState() : navigation.getState();

/** The nearest navigator that has the route, from the given one outwards. */
function findNavigator(navigation: Navigation | undefined, name: string): NavigationState | undefined {
  const state = navigation && getNavigatorState(navigation);
  return !state || state.routeNames.includes(name) ? state : findNavigator(navigation.getParent(), name);
}

/** The index of an open route to go back to; -1 if there is none, or if going back would close an unsent form. */
function findOpen({ routes, index }: NavigationState, name: string, params?: object) {
  const key = getRouteKey(name, params);
  if (key === undefined && routes[index].name === name) return index;
  const found = routes.findLastIndex((route) => route.name === name && getRouteKey(name, route.params) === key);
  // There is only one `TabsNavigator`, so opening it closes all that covers it, even a form.
  return name !== 'TabsNavigator' && found < findForm(routes) ? -1 : found;
}

/** Shows a route that is already open; what lies above it in a stack closes. */
function returnTo(navigation: Navigation, state: NavigationState, index: number, params?: object) {
  const route = { ...state.routes[index], params };
  const action =
    state.type === 'stack'
      ? CommonActions.reset({ ...state, index, routes: [...state.routes.slice(0, index), route] })
      : CommonActions.navigate(route.name, params);
  navigation.dispatch({ ...action, target: state.key });
}

function show(navigation: Navigation, state: NavigationState, name: string, params?: object, push = false) {
  const index = push && state.type === 'stack' ? -1 : findOpen(state, name, params);
  const { state: innerState, params: heldParams } = state.routes[index] ?? {};
  const inner: Inner = params ?? {};

  if (index < 0) {
    navigation.dispatch({ ...StackActions.push(name, params), target: state.key });
  } else if (inner.screen && isMounted(innerState)) {
    const { screen, params: innerParams, initial: _, ...ownParams } = inner;
    const hasOwn = Object.keys(ownParams).length > 0;
    if (hasOwn || index !== state.index) returnTo(navigation, state, index, hasOwn ? ownParams : heldParams);
    show(navigation, innerState, screen, innerParams, push);
  } else {
    returnTo(navigation, state, index, params);
  }
}

/**
 * Opens a route in the nearest navigator around the caller that has it, or else inside the main stack. If the route is
 * open already, goes back to it with the new parameters; routes with a `key` need the same one for that.
 *
 * To open a navigator, pass the route inside it as `screen` and `params`. Other parameters are the navigator's own.
 */
export function openRoute<Name extends RouteName>(
  navigation: Navigation,
  routeName: Name,
  ...[routeParams, options = {}]: ParamsOf<Name>
) {
  const { name, params } = resolveRoute(routeName, routeParams);
  const state = findNavigator(navigation, name);
  if (state) return show(navigation, state, name, params, options.push);
  openInside(name, params, options);
}

/**
 * Opens a route that no navigator around the caller has: in one of the navigators on screen if they have it, otherwise
 * by the shortest path.
 */
function openInside(name: string, params: object | undefined, { push, initial }: Options) {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const path = root && (getFocusedPathTo(root, name) ?? getPathTo(name));
  if (!path) return console.error(`No navigator has the route ${name}`);

  // A tab keeps its first screen beneath what opens in it.
  const nested = { initial: initial ?? path[0] !== 'TabsNavigator' };
  const [outermost, ...inner] = [...path, name].map((step) => ({ ...nested, screen: step }));
  const innerParams = inner.reduceRight<object | undefined>((below, step) => ({ ...step, params: below }), params);
  show(navigationRef, root, outermost.screen, innerParams, push);
}

function getFocusedPathTo(state: NavigationState, name: string): string[] | undefined {
  const { name: current, state: inner } = state.routes[state.index];
  if (!isMounted(inner)) return undefined;
  if (inner.routeNames.includes(name)) return [current];
  const path = getFocusedPathTo(inner, name);
  return path && [current, ...path];
}

/**
 * Opens a route in place of the current one, in the nearest navigator that has it. If the route has a `key` and is open
 * already, goes back to it instead, unless `push` is set.
 */
export function replaceRoute<Name extends RouteName>(
  navigation: Navigation,
  routeName: Name,
  ...[routeParams, { push } = {}]: ParamsOf<Name>
) {
  const { name, params } = resolveRoute(routeName, routeParams);
  const state = findNavigator(navigation, name);
  const isOpenBeneath = state && !push && getRouteKey(name, params) !== undefined && findOpen(state, name, params) >= 0;
  if (!state) return openInside(name, params, {});
  if (isOpenBeneath || state.type !== 'stack') return show(navigation, state, name, params);
  const current = state.routes[state.index].key;
  navigation.dispatch({ ...StackActions.replace(name, params), source: current, target: state.key });
}

/** `openRoute` from the screen that calls the hook; outside screens, as in the app's sheets, from the main stack. */
export function useOpenRoute() {
  const navigation = useNavigation<Navigation>();
  return <Name extends RouteName>(name: Name, ...rest: ParamsOf<Name>) => openRoute(navigation, name, ...rest);
}
