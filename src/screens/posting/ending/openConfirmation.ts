import { CommonActions } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';
import type { ComboScreenParams, ItemAddConfirmationParams } from '../ItemAddRouteParams';

/**
 * Opens the page that says how posting an ad has ended. If people have left the ad's preview, the page is in front. If
 * something covers the preview, the page opens right above it, and people see it when they are back.
 */
export function openConfirmation(navigation: Navigation, formId: number, params: ItemAddConfirmationParams) {
  const stack = navigation.getState();
  if (!stack) return;
  const { routes } = stack;
  const preview = routes.findLastIndex((route) => (route.params as Partial<ComboScreenParams>)?.formId === formId);
  const place = preview < 0 ? routes.length : preview + 1;
  const confirmation = { name: 'ItemAddConfirmationScreen', params };
  const changed = [...routes.slice(0, place), confirmation, ...routes.slice(place)];
  navigation.dispatch({
    ...CommonActions.reset({ ...stack, routes: changed, index: changed.length - 1 }),
    target: stack.key,
  });
}
