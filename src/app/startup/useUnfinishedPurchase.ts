/*
 * Follows payments while a person is signed in and the app has settled, and shows a message about
 * a purchase left unfinished. Each notice from `followPayments` asks `openWhenFree` for a turn;
 * that turn takes the purchase and hands it to `tell`.
 */
import { useEffect } from 'react';
import i18n from '@/i18n/i18n';
import { hasTabs } from '@/routing/hasTabs';
import { openPostingTab } from '@/routing/openPostingTab';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { openWhenFree } from '@/screens/home/prompts/openWhenFree';
import { adPurchase, DRAFT_PLACEMENT } from '@/screens/posting/ending/postAd';
import { readDraft } from '@/screens/posting/form/adDraft';
import { followPayments, takeUnfinished } from '@/screens/wallet/hand-off/followPayments';
import type { UnfinishedPurchase } from '@/store/appSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';

function tell({ what }: UnfinishedPurchase) {
  const draft = readDraft();
  const continueAd = { text: i18n.t('continue'), onPress: openPostingTab };
  // The button to continue appears only if a draft is stored and the purchase is `DRAFT_PLACEMENT`
  // or the one made from that draft's id.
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

/** Tells people if they have paid for something that no open page will buy. */
export function useUnfinishedPurchase(isSettled: boolean) {
  const isDue = useIsLoggedIn() && isSettled;

  useEffect(() => {
    if (!isDue) return;
    let cancel = () => {};
    const stop = followPayments(() => {
      // A new notice replaces the attempt before it, so at most one is waiting.
      cancel();
      cancel = openWhenFree(() => {
        // The order matters: without tabs, the purchase isn't taken and stays for a later notice.
        const purchase = hasTabs() && takeUnfinished();
        if (purchase) tell(purchase);
      }, 0);
    });
    return () => {
      // Stopping alone would leave an attempt that is already waiting.
      stop();
      cancel();
    };
  }, [isDue]);
}
