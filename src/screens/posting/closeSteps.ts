import { StackActions } from '@react-navigation/native';
import type { Navigation } from '@/routing/openRoute';

const steps = [
  'ItemAddCategoryScreen',
  'ItemAddVerifyCompanyScreen',
  'ItemAddPayScreen',
  'ItemSelectTypeScreen',
  'ItemSelectSubTypeScreen',
  'ItemAddTypeScreen',
  'ItemAddScreen',
  'ItemAddPreviewScreen',
  'ComboScreen',
  'ItemAddConfirmationScreen',
];

/** Closes all steps of posting or editing an ad, back to the screen where it began. */
export function closeSteps(navigation: Navigation) {
  const { routes = [] } = navigation.getState() ?? {};
  const last = routes.findLastIndex(({ name }) => !steps.includes(name));
  navigation.dispatch(StackActions.pop(routes.length - 1 - Math.max(last, 0)));
}
