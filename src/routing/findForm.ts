import type { NavigationState, PartialState } from '@react-navigation/native';
import { findRoute } from './routeTable';

type State = NavigationState | PartialState<NavigationState>;

const findLast = (routes: State['routes']) => routes.findLastIndex(({ name }) => findRoute(name)?.isForm);

/** The index in a stack of the last form that people haven't sent yet; -1 if there is none. */
export function findForm(routes: State['routes']) {
  const form = findLast(routes);
  const { name = '', params = {} } = routes.at(-1) ?? {};
  return findRoute(name)?.confirmsForm?.(params as never) ? findLast(routes.slice(0, form)) : form;
}

/** Whether there is such a form among the open routes. Of tabs, only the open one counts. */
export function isFillingIn({ routes, index = routes.length - 1 }: State): boolean {
  const inner = routes[index].state;
  return findForm(routes) >= 0 || (!!inner && isFillingIn(inner));
}
