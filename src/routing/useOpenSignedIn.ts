import { useAppDispatch } from '@/store/hooks';
import { type LoginRedirect, setRedirectAfterLogin } from '@/store/temporaryConfigSlice';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useOpenRoute } from './openRoute';
import type { RouteName, RouteParams } from './routeParams';
import { useIsLoggedIn } from './useIsLoggedIn';

/**
 * Opens a screen for signed-in people. Others sign in first, and then get there. `about`: the ad or seller that the
 * screen is for.
 */
export function useOpenSignedIn() {
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const isLoggedIn = useIsLoggedIn();

  return <Name extends RouteName>(
    screen: Name,
    params: RouteParams[Name] & LoginRedirect['params'],
    about: Omit<LoginRedirect, 'screen' | 'params'>,
  ) => {
    if (isLoggedIn) return openRoute<RouteName>(screen, params);
    dispatch(setRedirectAfterLogin({ ...about, screen, params }));
    loginBottomSheetRef.current?.open();
  };
}
