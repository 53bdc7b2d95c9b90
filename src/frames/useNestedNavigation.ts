import { useNavigation } from '@react-navigation/native';

/** The screen's navigation, with ways out of the stack that it stands in. */
export function useNestedNavigation() {
  const navigation = useNavigation();
  const canThisStackGoBack = () => (navigation.getState()?.index ?? 0) > 0;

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
