import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { type Navigation, openRoute, replaceRoute } from './openRoute';
import type { RouteName } from './routeParams';
import { useIsLoggedIn } from './useIsLoggedIn';

/**
 * Sends signed-out people to the login. If they come back without signing in, the screen closes.
 *
 * With `replace`, the login takes the place of a screen that was opened signed out, and opens it again afterwards.
 * Otherwise the screen stays beneath the login.
 *
 * Returns the user's id. Used as a form's `key`, it drops the typed text when somebody else signs in.
 */
export function useRequireLogin(from?: RouteName, replace = true) {
  const navigation = useNavigation<Navigation & { goBack: () => void }>();
  const { name, params, key } = useRoute();
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  const person = useAppSelector(({ user }) => getUserId(user));
  const [isWaiting] = useState(isLoggedIn || !replace);
  const hasAsked = useRef(false);

  const askToLogIn = useEffectEvent(() => {
    if (hasAsked.current) return navigation.goBack();
    hasAsked.current = true;
    const asked = { from: from ?? name };
    if (isWaiting) {
      openRoute(navigation, 'AuthNavigator', { screen: 'LoginScreen', params: asked });
    } else {
      const login = { ...asked, originalRoute: { name, params, key } };
      replaceRoute(navigation, 'AuthNavigator', { screen: 'LoginScreen', params: login });
    }
  });

  useEffect(() => {
    if (isLoggedIn) hasAsked.current = false;
    else if (isFocused) askToLogIn();
  }, [isFocused, isLoggedIn]);

  return person;
}
