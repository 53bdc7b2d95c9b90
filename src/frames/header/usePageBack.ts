import { useNavigation } from '@react-navigation/native';
import { useBackButton } from '../useBackButton';

/** What the page's own back and close buttons do; hardware back always goes back, whatever a press does. */
export function usePageBack(onPress?: () => void) {
  const navigation = useNavigation();
  const goBack = () => {
    const canGoBack = navigation.isFocused() && navigation.canGoBack();
    if (canGoBack) navigation.goBack();
    return canGoBack;
  };
  useBackButton(goBack);

  return () => {
    if (onPress) onPress();
    else goBack();
  };
}
