import { NavigationRouteContext, type NavigationState, useNavigation } from '@react-navigation/native';
import { use } from 'react';

type Outer = { getState: () => NavigationState; getParent: () => Outer | undefined; goBack: () => void };

/** The nearest stack around the screen's own that has something to go back to. */
function findOuterStack(outer: Outer | undefined): Outer | undefined {
  const { type, index } = outer?.getState() ?? {};
  return !outer || (type === 'stack' && !!index) ? outer : findOuterStack(outer.getParent());
}

/** The screen's navigation, with ways to leave the stack around it. */
export function useNestedNavigation() {
  const navigation = useNavigation();
  const route = use(NavigationRouteContext);
  /** Judged by this screen's own position in the stack, as others may have opened above it already. */
  const canThisStackGoBack = () => (navigation.getState()?.routes.findIndex(({ key }) => key === route?.key) ?? 0) > 0;

  return {
    ...navigation,
    canThisStackGoBack,
    /** Does nothing once the screen has been left: a second tap must not close the next one too. */
    goBack: () => {
      if (!navigation.isFocused()) return;
      const outer = canThisStackGoBack() ? undefined : findOuterStack(navigation.getParent());
      (outer ?? navigation).goBack();
    },
    /** Closes the whole stack, unless it has been left already. Returns whether it did. */
    dismissStack: () => {
      const stack = navigation.getParent();
      if (!stack?.isFocused()) return false;
      stack.goBack();
      return true;
    },
  };
}
