import { CommonActions } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';
import type { ComboScreenParams, ItemAddConfirmationParams } from '../ItemAddRouteParams';

const ROUTE = 'ItemAddConfirmationScreen';

/**
 * Opens the page that says how posting an ad has ended. If people have closed the ad's preview, the page comes to them,
 * even in another tab. If something covers the preview, the page waits beneath until they are back.
 */
export function openConfirmation(navigation: Navigation, formId: number, params: ItemAddConfirmationParams) {
  const stack = navigation.getState();
  if (!stack) return;
  const { routes, key: target } = stack;
  const isOfAd = (route: { params?: Partial<ComboScreenParams> }) => route.params?.formId === formId;
  const abovePreview = routes.findLastIndex(isOfAd) + 1;
  const areTabsInFront = navigation.getParent()?.getParent()?.isFocused();
  if (!abovePreview && areTabsInFront) {
    return navigation.dispatch({ ...CommonActions.navigate(ROUTE, params), target });
  }
  const place = abovePreview || routes.length;
  const changed = [...routes.slice(0, place), { name: ROUTE, params }, ...routes.slice(place)];
  navigation.dispatch({ ...CommonActions.reset({ ...stack, routes: changed, index: routes.length }), target });
}
