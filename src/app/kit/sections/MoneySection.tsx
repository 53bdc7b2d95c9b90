import { useRef, useState } from 'react';
import { View } from 'react-native';
import { api } from '@/api/api';
import type { ServerReply } from '@/api/replies';
import { rows } from '@/api/rows';
import { keepFocus } from '@/platform/keepFocus';
import { useOpenRoute } from '@/routing/openRoute';
import { PaymentProcessing } from '@/screens/wallet/paying/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/paying/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { FillBalanceBottomSheet } from '@/screens/wallet/top-up/FillBalanceBottomSheet';
import type { PaymentSource } from '@/store/appSlice';
import { useAppDispatch } from '@/store/hooks';
import { KButton } from '@/ui/buttons/KButton';
import { KDropdown } from '@/ui/fields/KDropdown';
import { KInput } from '@/ui/fields/KInput';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

const { endpoints } = api.injectEndpoints({
  endpoints: (build) => ({ buySample: rows(build).act<ServerReply, { price: number }>('Kit', 'buy') }),
});

const sources = [
  'promotion',
  'renew',
  'combo',
  'accountUpgrade',
  'placeToHomePage',
  'add',
  'AddBundleScreen',
] as const satisfies PaymentSource[];
const none = 'no source';

/** Something to buy from the wallet, on the page and in a sheet. "Session" signs in. */
export default function MoneySection() {
  const { colors } = useAppTheme();
  const [price, setPrice] = useState('3000');
  const [source, setSource] = useState(0);
  const [ad, setAd] = useState('');
  const [isOnPage, setIsOnPage] = useState(true);
  const sheet = useRef<KBottomSheetHandle>(null);
  const sample = { price: Number(price), screen: sources[source], postId: ad || undefined };

  return (
    <View style={{ gap: 12 }}>
      <KInput label="Price" value={price} onChangeText={setPrice} inputProps={{ keyboardType: 'number-pad' }} />
      <KInput label="Ad id" value={ad} onChangeText={setAd} />
      <KDropdown
        label="Source"
        options={[...sources, none]}
        value={source}
        onSelect={(_, index) => setSource(index)}
        style={{ backgroundColor: colors.controlDefault }}
      />
      <KButton
        type="secondary"
        title={isOnPage ? 'Leave what is sold here' : 'Come back to it'}
        onPress={() => setIsOnPage(!isOnPage)}
      />
      <KButton type="secondary" title="Sell it in a sheet" onPress={() => sheet.current?.present()} />
      {isOnPage && <Sample {...sample} />}
      <WalletScreens />
      <KBottomSheet ref={sheet} name="sample">
        <KBottomSheetScrollView contentContainerStyle={{ padding: 20, paddingBottom: 32 }}>
          <Sample {...sample} isInSheet />
        </KBottomSheetScrollView>
      </KBottomSheet>
    </View>
  );
}

const walletScreens = ['WalletTabScreen', 'UserPaymentsScreen', 'UserWalletLogScreen', 'IDramPaymentScreen'] as const;
const terminalScreens = ['TelcellPaymentScreen', 'EasypayPaymentScreen'] as const;

function WalletScreens() {
  const openRoute = useOpenRoute();
  const sheet = useRef<SheetHandle<[]>>(null);

  return (
    <>
      <KButton type="secondary" title="Add funds in a sheet" onPress={() => sheet.current?.open()} />
      {walletScreens.map((name) => (
        <KButton key={name} type="secondary" title={name} onPress={() => openRoute(name)} />
      ))}
      {terminalScreens.map((name) => (
        <KButton key={name} type="secondary" title={name} onPress={() => openRoute(name, { walletNum: '10013579' })} />
      ))}
      <FillBalanceBottomSheet ref={sheet} />
    </>
  );
}

type SampleProps = { price: number; screen?: PaymentSource; postId?: string; isInSheet?: boolean };

function Sample({ price, screen, postId, isInSheet }: SampleProps) {
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const [bought, setBought] = useState(0);
  const { pay, options, error, isProcessing } = usePurchase({
    price,
    screen,
    postId,
    choice: price,
    buy: () => dispatch(endpoints.buySample.initiate({ price }, { track: false })),
    isBought: ({ ok }) => ok,
    onBought: () => setBought((count) => count + 1),
  });

  return (
    <View style={{ gap: 16 }}>
      <PurchaseOptionsBlock {...options} hidePaymentMethodSelection isBottomSheetInput={isInSheet} />
      {!!error && (
        <KText type="p-sm" style={{ color: colors.text100 }}>
          {error}
        </KText>
      )}
      <View {...keepFocus}>
        <KButton type="primary" fullWidth title="Pay" onPress={pay} />
      </View>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Bought: {bought}
      </KText>
      {isProcessing && <PaymentProcessing />}
    </View>
  );
}
