import { StackActions } from '@react-navigation/native';
import { findForm } from './findForm';
import { navigationRef } from './navigationRef';
import { openRoute } from './openRoute';

/** Opens the posting tab: at the form that people haven't sent yet, or else where posting begins. */
export function openPostingTab() {
  const tabs = navigationRef.getRootState()?.routes.find(({ name }) => name === 'TabsNavigator')?.state;
  const stack = tabs?.routes.find(({ name }) => name === 'ItemAddTab')?.state;
  const above = stack ? stack.routes.length - 1 - Math.max(findForm(stack.routes), 0) : 0;
  if (above) navigationRef.dispatch({ ...StackActions.pop(above), target: stack?.key });
  openRoute(navigationRef, 'ItemAddTab');
}
