/*
 * Sells a sample at the price typed in the fields, once on the page and once inside a bottom
 * sheet. The fields' state is gathered into one `sample` object that feeds two `Sample`
 * components; they share the inputs but count their purchases apart. Each wraps an `Offer`, where
 * `usePurchase` runs the payment and `PurchaseOptionsBlock` changes the purchase method.
 * `onBought` carries a purchase back up to `Sample`, which then remounts the offer. The copy in
 * the sheet also receives a small handle, through which the sheet around it can be closed and
 * opened again.
 */
import { type ComponentProps, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { api } from '@/api/api';
import type { ServerReply } from '@/api/replies';
import { rows } from '@/api/endpointKinds';
import { RenewPurchaseMethodEnum } from '@/common/enums';
import { keepFocus } from '@/platform/keepFocus';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import type { PaymentSource } from '@/store/appSlice';
import { useAppDispatch } from '@/store/hooks';
import { KButton } from '@/ui/buttons/KButton';
import { KDropdown } from '@/ui/fields/KDropdown';
import { KInput } from '@/ui/fields/KInput';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { TooltipProvider } from '@/ui/tooltips/TooltipProvider';

/**
 * Adds the mutation to the shared `api` when the module loads. `Offer` starts it through
 * `initiate`, so no generated hook is taken out here.
 */
const { endpoints } = api.injectEndpoints({
  endpoints: (build) => ({ buySample: rows(build).act<ServerReply, { price: number }>('Kit', 'buy') }),
});

/**
 * `satisfies` checks each entry against `PaymentSource` while `as const` keeps the literal values.
 * The dropdown stores a position in this list, so reordering it changes what a stored index means.
 */
const sources = [
  'promotion',
  'renew',
  'republish',
  'combo',
  'accountUpgrade',
  'placeToHomePage',
  'add',
  'AddBundleScreen',
] as const satisfies PaymentSource[];

/**
 * Spread into two entries of `terms` that differ in `available`, 3 against 0.
 */
const bundle = { from: 10, expirationDate: 1_900_000_000, categoryIds: [3, 61] };
const renewal = { renewCount: 1, allowRemindLater: true, nextFreeRenewDate: '5 May', lastRenewal: '14.06.2027' };

/** The props of `PurchaseOptionsBlock` besides the price. */
const terms: Record<string, ComponentProps<typeof PurchaseOptionsBlock>> = {
  'From the wallet': { hidePaymentMethodSelection: true, validFor: '30 days' },
  'From a bundle, too': { bundleData: { ...bundle, available: 3 } },
  'Bundle used up': { bundleData: { ...bundle, available: 0 }, noAvailableActiveBundle: true },
  'Now or later': { ...renewal, autorenewDates: [{ date: '2027-06-14', isPast: false }], selectedRenewalsCount: 4 },
};

/** Something to buy from the wallet, on the page and in a sheet. */
export default function MoneySection() {
  const { colors } = useAppTheme();
  const [price, setPrice] = useState('3000');
  const [source, setSource] = useState(0);
  const [ad, setAd] = useState('');
  const [term, setTerm] = useState(0);
  // Turning this off unmounts the `Sample` on the page instead of hiding it, so its count and
  // chosen method start again on return. The one in the sheet is not affected.
  const [isOnPage, setIsOnPage] = useState(true);
  const sheet = useRef<KBottomSheetHandle>(null);
  const sheetRef = useRef<SampleSheet>(null);
  // Without a dependency list the handle is rebuilt after each render. It maps `open` to the
  // sheet's `present`, and both calls do nothing while `sheet` is still null.
  useImperativeHandle(sheetRef, () => ({
    dismiss: () => sheet.current?.dismiss(),
    open: () => sheet.current?.present(),
  }));
  // Turns raw field state into props: '3000' becomes 3000, an empty price becomes 0, text that is
  // no number becomes NaN, and an empty ad id becomes undefined. `Object.values` lists the terms
  // in the same order as the `Object.keys` behind the dropdown, so index 2 gives 'Bundle used up'
  // in both.
  const sample = {
    price: Number(price),
    screen: sources[source],
    postId: ad || undefined,
    terms: Object.values(terms)[term],
  };

  return (
    <View style={{ gap: 12 }}>
      <KInput label="Price" value={price} onChangeText={setPrice} inputProps={{ keyboardType: 'number-pad' }} />
      <KInput label="Ad id" value={ad} onChangeText={setAd} />
      <KDropdown
        label="Source"
        options={[...sources]}
        value={source}
        onSelect={(_, index) => setSource(index)}
        style={{ backgroundColor: colors.controlDefault }}
      />
      <KDropdown
        label="Terms"
        options={Object.keys(terms)}
        value={term}
        onSelect={(_, index) => setTerm(index)}
        style={{ backgroundColor: colors.controlDefault }}
      />
      <KButton
        type="secondary"
        title={isOnPage ? 'Leave what is sold here' : 'Come back to it'}
        onPress={() => setIsOnPage(!isOnPage)}
      />
      <KButton type="secondary" title="Sell it in a sheet" onPress={() => sheet.current?.present()} />
      {isOnPage && (
        <TooltipProvider>
          <Sample {...sample} />
        </TooltipProvider>
      )}
      <KBottomSheet ref={sheet} name="sample">
        <KBottomSheetScrollView contentContainerStyle={{ padding: 20, paddingBottom: 32 }}>
          <Sample {...sample} sheetRef={sheetRef} />
        </KBottomSheetScrollView>
      </KBottomSheet>
    </View>
  );
}

type SampleSheet = { dismiss: () => void; open: () => void };

type SampleProps = {
  price: number;
  screen: PaymentSource;
  postId?: string;
  terms: ComponentProps<typeof PurchaseOptionsBlock>;
  /** The sheet around the offer, if any. */
  sheetRef?: RefObject<SampleSheet | null>;
};

function Sample(props: SampleProps) {
  const { colors } = useAppTheme();
  // Kept here and not in `Offer` because it must outlive the remount it causes: going from 0 to 1
  // makes React drop the old offer together with its method and its `usePurchase` state.
  const [bought, setBought] = useState(0);

  return (
    <View style={{ gap: 16 }}>
      {/* A new `key` starts the offer afresh after a purchase. */}
      <Offer key={bought} {...props} onBought={() => setBought(bought + 1)} />
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Bought: {bought}
      </KText>
    </View>
  );
}

type OfferProps = SampleProps & { onBought: () => void };

/**
 * In the block below, `blockProps` is spread after `options`, so the chosen terms win over what
 * `usePurchase` returns. The price, the method and the sheet props come last and win over both.
 */
function Offer({ price, screen, postId, terms: blockProps, sheetRef, onBought }: OfferProps) {
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const [method, setMethod] = useState<RenewPurchaseMethodEnum>(RenewPurchaseMethodEnum.NOW);
  // Paying later brings the price given to `usePurchase` down to 0, while `choice` and the block
  // keep the full price.
  const isLater = method === RenewPurchaseMethodEnum.LATER;
  const { pay, options, error, isProcessing } = usePurchase({
    what: 'sample',
    choice: price,
    screen,
    postId,
    price: isLater ? 0 : price,
    // A price of 3000 is sent as 3000 only when paying now without a bundle; a selected bundle or
    // the later method sends 0. `track: false` keeps the mutation's result out of the store, but
    // the returned promise still delivers it.
    buy: ({ isBundleSelected }) =>
      dispatch(endpoints.buySample.initiate({ price: isLater || isBundleSelected ? 0 : price }, { track: false })),
    isBought: ({ ok }) => ok,
    onBought,
  });

  return (
    <View style={{ gap: 16 }}>
      <PurchaseOptionsBlock
        {...options}
        {...blockProps}
        price={price}
        selectedPurchaseMethod={method}
        onPurchaseMethodChanged={setMethod}
        isBottomSheetInput={!!sheetRef}
        sheetRef={sheetRef}
      />
      {!!error && (
        <KText type="p-sm" style={{ color: colors.text100 }}>
          {error}
        </KText>
      )}
      <View {...keepFocus}>
        <KButton type="primary" fullWidth title="Pay" onPress={pay} />
      </View>
      {isProcessing && <PaymentProcessing />}
    </View>
  );
}
