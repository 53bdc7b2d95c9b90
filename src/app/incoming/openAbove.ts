import { isFillingIn } from '@/routing/findForm';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute, replaceRoute } from '@/routing/openRoute';
import type { RouteName, RouteParams } from '@/routing/routeParams';
import { getRouteKey } from '@/routing/routeTable';

type Target = 'ItemViewScreen' | 'UserInfoScreen' | 'MessageViewScreen';

/**
 * Opens what a link or notification names above the current screen, so that Back returns there. If people are only
 * looking around in the tabs, `openList` runs first.
 */
export function openAbove<Name extends Target>(name: Name, params: RouteParams[Name], openList?: () => void) {
  const root = navigationRef.getRootState();
  if (!root) return;
  const front = root.routes[root.index];
  const isInFront = front.name === name && getRouteKey(name, front.params) === getRouteKey(name, params);
  // The next conversation takes the place of the one in front: otherwise they would pile up.
  const open = name === 'MessageViewScreen' && front.name === name && !isInFront ? replaceRoute : openRoute;

  if (front.name === 'TabsNavigator' && !isFillingIn(root)) openList?.();
  open<RouteName>(navigationRef, name, params, { push: !isInFront });
}
