import type { NavigationState, PartialState } from '@react-navigation/native';
import { findRoute } from './routeTable';

type State = NavigationState | PartialState<NavigationState>;

/** The index in a stack of the last form that people haven't sent yet; -1 if there is none. */
export function findForm(routes: State['routes']) {
  const unsent: number[] = [];
  for (const [index, { name, params = {} }] of routes.entries()) {
    const route = findRoute(name);
    if (route?.isForm) unsent.push(index);
    if (route?.confirmsForm?.(params as never)) unsent.pop();
  }
  return unsent.at(-1) ?? -1;
}

/** Whether there is such a form among the open routes. Of tabs, only the open one counts. */
export function isFillingIn({ routes, index = routes.length - 1 }: State): boolean {
  const inner = routes[index].state;
  return findForm(routes) >= 0 || (!!inner && isFillingIn(inner));
}
