import { NavigationRouteContext, useNavigation } from '@react-navigation/native';
import { use } from 'react';

/** The screen's navigation, with ways out of the stack that it stands in. */
export function useNestedNavigation() {
  const navigation = useNavigation();
  const route = use(NavigationRouteContext);
  /** By the screen's own place: others may have been opened over it before it was ever drawn. */
  const canThisStackGoBack = () => (navigation.getState()?.routes.findIndex(({ key }) => key === route?.key) ?? 0) > 0;

  return {
    ...navigation,
    canThisStackGoBack,
    /** Nothing once the screen has been left: a second tap must not close the next one too. */
    goBack: () => {
      if (!navigation.isFocused()) return;
      const outer = navigation.getParent()?.getParent();
      if (!canThisStackGoBack() && outer?.canGoBack()) outer.goBack();
      else navigation.goBack();
    },
    /** Closes the whole stack, unless it has been left already; tells which. */
    dismissStack: () => {
      const stack = navigation.getParent();
      if (!stack?.isFocused()) return false;
      stack.goBack();
      return true;
    },
  };
}
