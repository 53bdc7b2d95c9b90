import { ScreensEnum } from '@/common/enums';
import { navigationRef } from './navigationRef';
import { openRoute } from './openRoute';

type Target = { screenId: number | string; initialScreen?: string };

/** Opens the screen that the server names by number; a number that this version doesn't know does nothing. */
export function navigateByScreenId({ screenId, initialScreen }: Target) {
  switch (Number(screenId)) {
    case ScreensEnum.PartnerLoginScreen:
      return openRoute(navigationRef, 'AuthNavigator', {
        screen: 'PartnerLoginScreen',
        params: { from: initialScreen, isVerificationFlow: true },
      });
    case ScreensEnum.HomeScreen:
      return openRoute(navigationRef, 'HomeTab');
    case ScreensEnum.MyItemsScreen:
      return openRoute(navigationRef, 'MyItemsScreen');
  }
}

/** The name by which the server knows a route: three lists of own ads count as one screen. */
export const getMainScreenName = (routeName = '') =>
  ['MyActiveItemsScreen', 'MyInactiveItemsScreen', 'MyDraftItemsScreen'].includes(routeName)
    ? 'MyItemsScreen'
    : routeName;
