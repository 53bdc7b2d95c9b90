/*
 * Gives a heart button its state, its label and its press handler. The state comes from the store,
 * so the heart changes once the server has agreed, not at the press itself. Without a login, a
 * press sends no request: it keeps the item in the store for later and opens the login sheet.
 */
import { useTranslation } from 'react-i18next';
import { hapticImpact } from '@/platform/haptics';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type AwaitingSavedItem, setAwaitingSavedItem } from '@/store/temporaryConfigSlice';
import { useToast } from '@/ui/notices/useToast';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { isSaved, type Saved, type SavedKind, toggleSaved } from './toggleSaved';

type ToastOptions = Partial<Parameters<ReturnType<typeof useToast>>[0]>;

/** Whether a heart is on, and what a press on it does. `toast` adjusts the toast that follows a removal. */
export function useHeart<Kind extends SavedKind>(kind: Kind, item?: Saved[Kind], toast?: ToastOptions) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isLoggedIn = useIsLoggedIn();
  const isOn = useAppSelector((state) => isSaved(state, kind, item?.id));
  const showToast = useToast();

  return {
    isOn,
    accessibilityLabel: t(isOn ? 'remove_from_favorites' : 'add_to_favorites'),
    press: async () => {
      if (!isLoggedIn) {
        // It is saved after the sign-in.
        if (item) dispatch(setAwaitingSavedItem({ kind, item } as AwaitingSavedItem));
        return loginBottomSheetRef.current?.open();
      }
      if (!item) return;
      // Undefined after a failure, or if a request for the same thing is still running; then there
      // is neither a vibration nor a toast. A caller's `toast` is spread last, so it wins over the
      // defaults.
      const done = await dispatch(toggleSaved(kind, item));
      if (done) hapticImpact('light');
      if (done === 'removed') showToast({ message: t('removed_from_favorites'), showIcon: false, ...toast });
    },
  };
}
