import type { AnyRouteList, Route } from './routeList';

let table: AnyRouteList = {};

/** The navigators stand above this folder, so they hand their routes down: the main stack's, with all that lie inside. */
export const setRouteTable = (routes: AnyRouteList) => {
  table = routes;
};

function findRoute(name: string, routes = table): Route<never> | undefined {
  return (
    routes[name] ??
    Object.values(routes)
      .map((route) => route.routes && findRoute(name, route.routes))
      .find(Boolean)
  );
}

/** What tells an instance of a route apart from its others; nothing for a route that has only one. */
export const getRouteKey = (name: string, params?: object) => params && findRoute(name)?.key?.(params as never);

/** The navigators to go through to a route, from the main stack inwards; the way with the fewest comes first. */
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
