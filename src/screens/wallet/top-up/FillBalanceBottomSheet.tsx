/*
 * Wraps the top-up form in a bottom sheet that a parent opens and closes through `ref`. The form
 * gets the same `close` as its `onArrival`, so the sheet goes away by itself once the money is
 * there.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { UserWalletComponent } from './UserWalletComponent';

/** Tops the wallet up without leaving the screen. */
export function FillBalanceBottomSheet({ ref }: { ref?: Ref<SheetHandle<[]>> }) {
  const { top } = useSafeAreaInsets();
  const sheet = useRef<KBottomSheetHandle>(null);

  const close = () => sheet.current?.dismiss();

  // Both methods look up `sheet.current` when called, so before the sheet has mounted they do
  // nothing.
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.present(), close }));

  // Android gets 40 more than the safe area: an inset of 24 becomes 64 there and stays 24 on iOS.
  return (
    <KBottomSheet ref={sheet} name="fillBalanceBottomSheet" topInset={top + (Platform.OS === 'android' ? 40 : 0)}>
      <KBottomSheetScrollView showsVerticalScrollIndicator={false}>
        <UserWalletComponent isInSheet onArrival={close} />
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}
