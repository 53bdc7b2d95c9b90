import { CommonActions, getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { isAnyOf } from '@reduxjs/toolkit';
import { navigationRef } from '@/routing/navigationRef';
import type { AnyRouteList } from '@/routing/routeList';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { resetUserData, userLogout } from '@/store/userSlice';

/**
 * Closes the settings if the session ends while a page that needs it is open. Otherwise people would land on another
 * settings page, one that works without a session.
 */
export const closeSettingsWithSession = (settingsStack: AnyRouteList) =>
  listenerMiddleware.startListening({
    matcher: isAnyOf(resetUserData, userLogout),
    effect: () => {
      const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
      const settings = root?.routes.find(({ name }) => name === 'SettingsNavigator');
      const shown = settings && getFocusedRouteNameFromRoute(settings);
      if (shown && settingsStack[shown]?.signedIn)
        navigationRef.dispatch({ ...CommonActions.goBack(), source: settings.key, target: root?.key });
    },
  });
