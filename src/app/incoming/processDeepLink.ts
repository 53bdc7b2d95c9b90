import { Keyboard } from 'react-native';
import { appApi } from '@/api/endpoints/app';
import { navigationRef } from '@/routing/navigationRef';
import { startSearch } from '@/routing/startSearch';
import { getCategoryValueById } from '@/store/categoryTree';
import { handlePaymentDeepLink } from '@/screens/wallet/hand-off/handlePaymentDeepLink';
import { isPaymentDeepLink } from '@/screens/wallet/hand-off/isPaymentDeepLink';
import { store } from '@/store/store';
import { optionsBottomSheetRef, priceRangeBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { openAbove } from './openAbove';
import { type LinkTarget, readLink } from './readLink';

/** Opens the screen for a link from outside; unknown links do nothing. */
export function processDeepLink(link: string) {
  const target = readLink(link);
  if (target) return openTarget(target);
  if (isPaymentDeepLink(link)) handlePaymentDeepLink(store.dispatch, navigationRef);
}

function openTarget({ kind, value, srt }: LinkTarget) {
  switch (kind) {
    case 'item':
      return openAbove('ItemViewScreen', { item: { id: value, title: '', thumb: '?' } });
    case 'category':
      return openCategory(Number(value));
    case 'user':
    case 'u':
      return openAbove('UserInfoScreen', {
        id: value,
        srt,
        user: { id: value, isBusinessUser: kind === 'u' },
      });
  }
}

/** Shows the category's results above the home screen, which adds the title once the categories are loaded. */
function openCategory(id: number) {
  // The keyboard and these sheets belong to the results shown before.
  Keyboard.dismiss();
  optionsBottomSheetRef.current?.close();
  priceRangeBottomSheetRef.current?.close();
  const { data } = appApi.endpoints.getAppInit.select({})(store.getState());
  startSearch(navigationRef, { c: getCategoryValueById(data?.categories, id) ?? id }, { inHomeTab: true });
}
