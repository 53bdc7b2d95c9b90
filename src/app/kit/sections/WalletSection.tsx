/*
 * Offers a button for the sheet that adds funds and one for each wallet or terminal route. The
 * sheet is mounted below the buttons and opened through its reference.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { FillBalanceBottomSheet } from '@/screens/wallet/top-up/FillBalanceBottomSheet';
import { KButton } from '@/ui/buttons/KButton';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';

/**
 * `as const` keeps the literal names in the type instead of widening them to string.
 */
const walletScreens = ['WalletTabScreen', 'UserPaymentsScreen', 'UserWalletLogScreen', 'IDramPaymentScreen'] as const;
/**
 * Kept apart from the list above because these routes are opened with a `walletNum` parameter.
 */
const terminalScreens = ['TelcellPaymentScreen', 'EasypayPaymentScreen'] as const;

/** The ways into the wallet; "Session" signs in. */
export default function WalletSection() {
  const openRoute = useOpenRoute();
  // Null until the sheet has mounted, hence the optional call in the button.
  const sheet = useRef<SheetHandle<[]>>(null);

  return (
    <View style={{ gap: 12 }}>
      <KButton type="secondary" title="Add funds in a sheet" onPress={() => sheet.current?.open()} />
      {walletScreens.map((name) => (
        <KButton key={name} type="secondary" title={name} onPress={() => openRoute(name)} />
      ))}
      {terminalScreens.map((name) => (
        <KButton key={name} type="secondary" title={name} onPress={() => openRoute(name, { walletNum: '10013579' })} />
      ))}
      <FillBalanceBottomSheet ref={sheet} />
    </View>
  );
}
