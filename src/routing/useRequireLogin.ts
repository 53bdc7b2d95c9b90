import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type Navigation, openRoute, replaceRoute } from './openRoute';
import type { RouteName } from './routeParams';
import { useIsLoggedIn } from './useIsLoggedIn';

/**
 * Sends a signed-out person to the login, once: whoever comes back still signed out leaves the screen.
 * With `replace` the login takes the screen's place, and a fresh one follows a sign-in; otherwise the screen waits below.
 */
export function useRequireLogin(from?: RouteName, replace = true) {
  const navigation = useNavigation<Navigation & { goBack: () => void }>();
  const { name, params, key } = useRoute();
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const hasAsked = useRef(false);

  const askToLogIn = useEffectEvent(() => {
    if (hasAsked.current) return navigation.goBack();
    hasAsked.current = true;
    const asked = { from: from ?? name };
    if (replace) {
      const login = { ...asked, originalRoute: { name, params, key } };
      replaceRoute(navigation, 'AuthNavigator', { screen: 'LoginScreen', params: login });
    } else {
      openRoute(navigation, 'AuthNavigator', { screen: 'LoginScreen', params: asked });
    }
  });

  useEffect(() => {
    if (isFocused && !isLoggedIn) askToLogIn();
  }, [isFocused, isLoggedIn]);
}
