/*
 * Works out how a service can be paid for and shows it: a choice between bundle and wallet, the
 * price with its dates through `PriceBlock`, and `ChoosePaymentMethod` when the wallet holds too
 * little. `isBundleSelected`, `cost` and `shortfall` are derived from price, balance and bundle on
 * each render, and the parts shown follow from these. The way to pay and the provider are local
 * state that starts from `paymentChoice` and is reported through `onPaymentMethodChange`. Now or
 * later is held by `PriceBlock`, and comes back as `selectedPurchaseMethod` if the parent passes
 * it.
 */
import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { BundleData } from '@/api/endpoints/BundleData';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { PaymentMethodEnum, RenewPurchaseMethodEnum } from '@/common/enums';
import { formatCurrency, getPaymentAmount, readMoney, readPrice } from '@/common/money';
import { onceRouteChanged } from '@/routing/onceRouteChanged';
import { useOpenRoute } from '@/routing/openRoute';
import { useAppSelector } from '@/store/hooks';
import { getPaymentLimits } from '@/store/userSlice';
import { KActionButton } from '@/ui/buttons/KActionButton';
import type { OwnAd, RenewArgs, SheetReference } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { ChoosePaymentMethod } from './ChoosePaymentMethod';
import { isIndividual } from './isIndividual';
import { PriceBlock, type PriceBlockProps } from './PriceBlock';

export type PaymentChoice = { isBundleSelected?: boolean; selectedPaymentOption: PaymentMethodEnum };

type PurchaseOptionsBlockProps = Pick<
  PriceBlockProps,
  | 'validFor'
  | 'validUntil'
  | 'duration'
  | 'firstRenewal'
  | 'nextRenewal'
  | 'lastRenewal'
  | 'autorenewDates'
  | 'allowRemindLater'
  | 'nextFreeRenewDate'
  | 'hidePurchaseBundleButton'
  | 'onPurchaseMethodChanged'
> & {
  /** In dram; without a price, it is free. */
  price?: number | string;
  /** Identifies the purchase and its options. When it changes, errors and the typed amount are reset. */
  chosen?: string;
  /** The wallet has paid the price already. */
  isPaid?: boolean;
  hidePriceBlock?: boolean;
  /** The choice made before, if the block was shown already. */
  paymentChoice?: PaymentChoice;
  onPaymentMethodChange?: (choice: PaymentChoice) => void;
  /** Called with the amount to top up, and its error. */
  onAmountValidationChange?: (amount: number, message: string) => void;
  amountError?: { message: string };
  isBottomSheetInput?: boolean;

  bundleData?: BundleData;
  /** The bundle can't pay for this. */
  noAvailableActiveBundle?: boolean;
  showBundleOptionWhenNoAvailableBundle?: boolean;
  /** Only the wallet pays. */
  hidePaymentMethodSelection?: boolean;

  isRenewed?: boolean;
  /**
   * Just whether it is truthy counts: it turns the renewal rows on.
   */
  renewCount?: unknown;
  isExpireSoon?: boolean | string;
  selectedPurchaseMethod?: RenewPurchaseMethodEnum;

  /** The sheet around this block: it closes for buying a bundle, and opens again with the same choices. */
  sheetRef?: SheetReference<{ dismiss: () => void; open: (args: RenewArgs) => void }>;
  post?: OwnAd;
  selectedRenewalsCount?: number;
  selectedAutoRenewValue?: number;
  onPurchaseBundleClosed?: () => void;
};

/** The ways to pay for a service: a bundle, the wallet, and topping that up if it holds too little. */
export function PurchaseOptionsBlock({
  price,
  chosen,
  isPaid,
  hidePriceBlock,
  paymentChoice = { selectedPaymentOption: PaymentMethodEnum.IDRAM },
  onPaymentMethodChange,
  onAmountValidationChange,
  amountError,
  isBottomSheetInput,
  bundleData: { available = 0, from = 0, expirationDate, categoryIds = [] } = {},
  noAvailableActiveBundle,
  showBundleOptionWhenNoAvailableBundle,
  hidePaymentMethodSelection,
  isRenewed,
  renewCount,
  isExpireSoon,
  selectedPurchaseMethod,
  sheetRef,
  post,
  selectedRenewalsCount,
  selectedAutoRenewValue,
  onPurchaseBundleClosed,
  ...priceBlock
}: PurchaseOptionsBlockProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  const user = useAppSelector((state) => state.user);
  const limits = getPaymentLimits(user);
  const { data: wallet } = useGetWalletInfoQuery();
  const [selectedPaymentOption, setPaymentOption] = useState(paymentChoice.selectedPaymentOption);

  const hasLeft = available > 0;
  // An account that isn't an individual's counts as having bundles even with 0 left, so it starts
  // with the bundle and can be told that it's used up. An individual starts with it just when
  // something is left; `showBundleOptionWhenNoAvailableBundle` merely offers the choice, with the
  // wallet marked.
  const hasBundles = !isIndividual(user) || hasLeft;
  const offersBundle = hasBundles || !!showBundleOptionWhenNoAvailableBundle;
  // `hasLeft` is stored with the choice to notice when it flips: from 3 to 2 the choice holds,
  // from 2 to 0 it is reset. `isBundle` stays undefined until a button is pressed or
  // `paymentChoice` sets it, so that the default can apply.
  const [choice, setChoice] = useState({ hasLeft, isBundle: paymentChoice.isBundleSelected });
  // The choice is reset when the bundle is used up, and when there is a new one.
  if (choice.hasLeft !== hasLeft) setChoice({ hasLeft, isBundle: undefined });
  // `??` lets a chosen `false`, the wallet, win over the default, which `||` would not.
  const isBundleSelected = offersBundle && (choice.isBundle ?? hasBundles) && !hidePaymentMethodSelection;

  const cost = readPrice(price);
  // Negative when the wallet holds more than the price. With a price of 1500 and a balance of 500
  // it's 1000.
  const shortfall = cost - readMoney(wallet?.balance);
  const isLater = selectedPurchaseMethod === RenewPurchaseMethodEnum.LATER;
  const lacksMoney = cost !== 0 && shortfall > 0 && !isRenewed && !isBundleSelected && !isPaid;
  const isChoiceShown = offersBundle && cost !== 0 && !isRenewed && !hidePaymentMethodSelection;

  // Reports on mount as well, so the parent knows the default before the user has pressed
  // anything.
  const report = useEffectEvent(() => onPaymentMethodChange?.({ isBundleSelected, selectedPaymentOption }));
  useEffect(() => report(), [isBundleSelected, selectedPaymentOption]);

  // The category ids are taken from the end: [3, 61, 64] gives category 64 and subcategory 61, and
  // a list that is too short gives undefined.
  const buyBundle = () => {
    sheetRef?.current?.dismiss();
    openRoute('AddBundleScreen', {
      screen: 'AddBundleScreen',
      category: categoryIds.at(-1),
      subcategory: categoryIds.at(-2),
      // This `hasLeft` is what the opened screen answers, and hides the outer one. If true, the
      // sheet stays closed; otherwise it opens again once the route has changed, with the post and
      // the renewal choices as they were when the button was pressed.
      onClose: (hasLeft) => {
        onPurchaseBundleClosed?.();
        if (hasLeft) return;
        const savedRenewalCount = selectedRenewalsCount;
        const savedAutoRenewIndex = selectedAutoRenewValue;
        const item = post as OwnAd;
        onceRouteChanged(() => sheetRef?.current?.open({ item, savedRenewalCount, savedAutoRenewIndex }));
      },
    });
  };

  // With the wallet paying, the text is the price. With a bundle paying for a price above 0 it is
  // left undefined, and the bundle's label is shown with its count, as in "From Bundle (3/10)". A
  // price of 0 reads as free, unless the account has bundles, `from` is above 0 and the bundle
  // isn't selected.
  const isFree = !cost && !(from > 0 && !isBundleSelected && hasBundles);
  const priceText = cost && !isBundleSelected ? formatCurrency(cost) : isFree ? t('free') : undefined;
  const expiry = expirationDate && from && isBundleSelected && isChoiceShown;

  // `priceBlock` is spread first, so the values worked out here win over it. `key={chosen}` mounts
  // the top-up part anew for another purchase, which drops the state it holds; the provider
  // survives, as it's kept here and passed as `defaultMethod`.
  return (
    <View>
      {isChoiceShown && (
        <View accessibilityRole="radiogroup" style={styles.choice}>
          <KActionButton
            type="buble"
            isRadio
            title={t('bundle')}
            isSelected={isBundleSelected}
            onPress={() => setChoice({ hasLeft, isBundle: true })}
          />
          <KActionButton
            type="buble"
            isRadio
            title={t('wallet')}
            isSelected={!isBundleSelected}
            onPress={() => setChoice({ hasLeft, isBundle: false })}
          />
        </View>
      )}
      <PriceBlock
        {...priceBlock}
        priceComponent={
          // A new `key` draws the text anew: in a page translated by the browser, React couldn't change it.
          <KText
            key={priceText ?? `${available}/${from}`}
            type="h-sm"
            style={[styles.price, priceBlock.allowRemindLater && styles.low]}
          >
            {priceText ?? t('from_bundle')}
            {!priceText && !!from && (
              <KText style={styles.faint}>
                {' ('}
                <KText style={!available && styles.none}>{available}</KText>/{from})
              </KText>
            )}
          </KText>
        }
        showWalletInfo={cost !== 0 && !isBundleSelected && !isLater}
        showRenewInfo={!!renewCount || isRenewed || !!isExpireSoon}
        renewalsAmount={selectedRenewalsCount}
        hideFirstRenewal={!!isExpireSoon}
        hidePrice={hidePriceBlock || isRenewed}
        bundleExpirationDate={expiry ? dayjs.unix(expirationDate).format('DD.MM.YYYY, HH:mm') : undefined}
        errorMessage={lacksMoney ? t('no_sufficient_funds') : undefined}
        showBundleSuggestion={isBundleSelected && noAvailableActiveBundle && !isRenewed}
        notEnoughBundleValue={!!from}
        onPurchaseBundlePress={buyBundle}
      />
      {lacksMoney && !isLater && (
        <View style={styles.topUp}>
          <ChoosePaymentMethod
            key={chosen}
            editableInput
            price={getPaymentAmount({ diffOfWalletAndPrice: shortfall, ...limits })}
            minRequiredAmount={shortfall}
            defaultMethod={selectedPaymentOption}
            onPaymentMethodChange={setPaymentOption}
            onAmountChange={onAmountValidationChange}
            amountError={amountError}
            isBottomSheetInput={isBottomSheetInput}
          />
        </View>
      )}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    choice: { flexDirection: 'row', gap: 8, marginBottom: 12 },
    price: { flexShrink: 1, color: colors.text100, textAlign: 'right' },
    low: { lineHeight: 18 },
    faint: { color: colors.text400 },
    none: { color: colors.textError },
    topUp: { marginTop: 20, marginBottom: 12 },
  });
