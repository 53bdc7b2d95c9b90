/*
 * Checks once, when the hook mounts, whether a request for a rating is due, and if so lets
 * `openWhenFree` wait for a quiet moment. Either answer is stored in `reviewAsked`, 2 for a yes
 * and 1 for a no, and both end the asking.
 */
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { openAddress } from '@/platform/openAddress';
import { hasStore, requestStoreReview } from '@/platform/storeReview';
import { settings } from '@/settings';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { setReviewAsked } from '@/store/userSlice';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { openWhenFree } from './openWhenFree';

/**
 * The count must exceed this, so 4 is the first that will do.
 */
const SESSIONS_BEFORE = 3;

/** Asks people who keep coming back to rate the app, until they have answered. */
export function useRateBottomSheet() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { sessionCount, reviewAsked } = useAppSelector(({ user }) => user);

  const rate = async () => {
    // Stored before the store is called, so the answer counts even if that fails.
    dispatch(setReviewAsked(2));
    try {
      if (!(await requestStoreReview())) await openAddress(`market://details?id=${settings.storePackageId}`);
    } catch {
      dispatch(openMessageOverlay({ title: t('error_cannot_launch_app'), body: '', type: 'error' }));
    }
  };

  // Opens 40 s or more after mounting; the effect event then still uses the current texts and
  // callbacks.
  const ask = useEffectEvent(() =>
    actionConfirmationBottomSheetRef.current?.open({
      title: t('rate_app'),
      description: t('rate_app_info'),
      buttonText: t('rate'),
      buttonType: 'primary',
      onConfirm: rate,
      onCancel: () => dispatch(setReviewAsked(1)),
    }),
  );

  // `sessionCount` doesn't include the current session, which is counted only later.
  const isDue = useEffectEvent(() => hasStore() && sessionCount > SESSIONS_BEFORE && !reviewAsked);
  // Returns the cancel function of `openWhenFree`, so unmounting ends the waiting.
  useEffect(() => (isDue() ? openWhenFree(() => ask()) : undefined), []);
}
