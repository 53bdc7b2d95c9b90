import type { AnyRouteList, Route } from './routeList';

let table: AnyRouteList = {};

/** All routes of the main stack, also nested ones. The app passes them in: this folder can't import the navigators. */
export const setRouteTable = (routes: AnyRouteList) => {
  table = routes;
};

export function findRoute(name: string, routes = table): Route<never> | undefined {
  return (
    routes[name] ??
    Object.values(routes)
      .map((route) => route.routes && findRoute(name, route.routes))
      .find(Boolean)
  );
}

/** The key that tells instances of a route apart; undefined if the route has none. */
export const getRouteKey = (name: string, params?: object) => params && findRoute(name)?.key?.(params as never);

/** The navigators that lead to a route, from the main stack inwards; the shortest path if there are several. */
export function getPathTo(name: string): string[] | undefined {
  let ways = Object.entries(table).map(([first, { routes }]) => ({ path: [first], routes }));
  while (ways.length) {
    const found = ways.find(({ routes }) => routes && name in routes);
    if (found) return found.path;
    ways = ways.flatMap(({ path, routes = {} }) =>
      Object.entries(routes).map(([next, route]) => ({ path: [...path, next], routes: route.routes })),
    );
  }
}
