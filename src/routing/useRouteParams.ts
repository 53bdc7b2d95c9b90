import { useRoute } from '@react-navigation/native';
import type { RouteName, RouteParams } from './routeParams';

/** The parameters of the screen that calls it: `useRouteParams<'ItemViewScreen'>()`. */
export const useRouteParams = <Name extends RouteName>() => useRoute().params as RouteParams[Name];
