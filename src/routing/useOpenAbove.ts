import { useNavigation } from '@react-navigation/native';
import { type Navigation, openRoute } from './openRoute';
import type { RouteName, RouteParams } from './routeParams';

/**
 * Opens a screen above the one that calls the hook, even if it is open beneath: going back there would close this one, and
 * what is being typed with it. Only from the screen in front: a double tap must not open two.
 */
export function useOpenAbove() {
  const navigation = useNavigation<Navigation>();
  return <Name extends RouteName>(name: Name, params: RouteParams[Name]) => {
    if (navigation.isFocused()) openRoute<RouteName>(navigation, name, params, { push: true });
  };
}
