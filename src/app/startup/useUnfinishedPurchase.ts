import { useEffect } from 'react';
import { TELCELL_PROCESSING_TIMEOUT } from '@/common/constants';
import { readMoney } from '@/common/money';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import i18n from '@/i18n/i18n';
import { hasTabs } from '@/routing/hasTabs';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { openWhenFree } from '@/screens/home/prompts/openWhenFree';
import { adPurchase, DRAFT_PLACEMENT } from '@/screens/posting/ending/postAd';
import { readDraft } from '@/screens/posting/form/adDraft';
import { hasHandedOff } from '@/screens/wallet/hand-off/handOff';
import { readWallet } from '@/screens/wallet/paying/readWallet';
import { setUnfinishedPurchase, type UnfinishedPurchase } from '@/store/appSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';

const getUnfinished = () => store.getState().app.unfinishedPurchase;

/** Whether the wallet holds more than when people left to pay; undefined without an answer. */
async function hasGrown({ balance: before }: UnfinishedPurchase) {
  const { data, error } = await readWallet();
  const balance = readMoney(data?.balance);
  return error || Number.isNaN(balance) ? undefined : balance > before;
}

function tell({ what }: UnfinishedPurchase) {
  const draft = readDraft();
  const continueAd = {
    text: i18n.t('continue'),
    onPress: () => openRoute(navigationRef, 'ItemAddTab', { screen: 'ItemAddCategoryScreen' }),
  };
  const isOfDraft = !!draft && [DRAFT_PLACEMENT, adPurchase(Number(draft.id))].includes(what);
  store.dispatch(
    openMessageOverlay({
      type: 'info',
      title: i18n.t('purchase_unfinished'),
      body: i18n.t('purchase_unfinished_info'),
      buttons: isOfDraft ? [{ text: i18n.t('close'), style: 'cancel' }, continueAd] : undefined,
    }),
  );
}

/**
 * Tells people if they have paid for something that wasn't bought. Call it only when no open screen will continue the
 * purchase. Checks twice, as Telcell's money may come late.
 */
export async function tellIfUnfinished() {
  const unfinished = getUnfinished();
  if (!unfinished) return;
  let isPaid = await hasGrown(unfinished);
  if (!isPaid) {
    await new Promise((resolve) => setTimeout(resolve, TELCELL_PROCESSING_TIMEOUT));
    isPaid = await hasGrown(unfinished);
  }
  // Something may have been bought meanwhile.
  const isStill = () => getUnfinished() === unfinished;
  if (isPaid === false && isStill()) store.dispatch(setUnfinishedPurchase(null));
  if (!isPaid) return;
  openWhenFree(() => {
    if (!isStill() || !hasTabs()) return;
    store.dispatch(setUnfinishedPurchase(null));
    tell(unfinished);
  }, 0);
}

/**
 * If the app was closed or the session ended while people paid for something, tells them at the next start or sign-in
 * that it isn't bought.
 */
export function useUnfinishedPurchase(isSettled: boolean) {
  const isDue = useIsLoggedIn() && isSettled;

  useEffect(() => {
    if (isDue) tellIfUnfinished();
  }, [isDue]);

  // Tries again, as the wallet may not have answered. Not after people have left to pay again: then the screen that
  // they left from continues the purchase.
  useReturnToForeground(() => {
    if (isDue && !hasHandedOff()) tellIfUnfinished();
  });
}
