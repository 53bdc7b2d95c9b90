import { CommonActions } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';
import { whenInFront } from '@/routing/whenInFront';
import type { ComboScreenParams, ItemAddConfirmationParams } from '../ItemAddRouteParams';

const ROUTE = 'ItemAddConfirmationScreen';

/**
 * Opens the page that says how posting an ad has ended. If people have closed the ad's preview, the page comes to them,
 * even in another tab. If something covers the preview or the tabs, people see the page when they are back.
 */
export function openConfirmation(navigation: Navigation, formId: number, params: ItemAddConfirmationParams) {
  const stack = navigation.getState();
  if (!stack) return;
  const { routes, key: target } = stack;
  const isOfAd = (route: { params?: Partial<ComboScreenParams> }) => route.params?.formId === formId;
  const abovePreview = routes.findLastIndex(isOfAd) + 1;
  if (!abovePreview) {
    const tabs = navigation.getParent()?.getParent();
    return tabs && whenInFront(tabs, () => navigation.dispatch({ ...CommonActions.navigate(ROUTE, params), target }));
  }
  const changed = [...routes.slice(0, abovePreview), { name: ROUTE, params }, ...routes.slice(abovePreview)];
  navigation.dispatch({ ...CommonActions.reset({ ...stack, routes: changed, index: routes.length }), target });
}
