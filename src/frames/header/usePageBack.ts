import { useNavigation } from '@react-navigation/native';
import { useBackButton } from '../useBackButton';

/** The press handler of a page's own back or close button. Hardware back always goes back, whatever `onPress` does. */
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
