import { useNavigation } from '@react-navigation/native';
import { type Navigation, openRoute } from './openRoute';
import type { RouteName, RouteParams } from './routeParams';

/**
 * Opens a screen above the one that calls the hook, even if it is open beneath: going back there would close this one,
 * and lose what people are typing. Only works from the screen in front, so that a double tap doesn't open two.
 */
export function useOpenAbove() {
  const navigation = useNavigation<Navigation>();
  return <Name extends RouteName>(name: Name, params: RouteParams[Name]) => {
    if (navigation.isFocused()) openRoute<RouteName>(navigation, name, params, { push: true });
  };
}
