/*
 * Works out what the ad and its promotion cost together, shows the sum, and pays and posts in one
 * go. The plan and days live in the parent: ticking the upgrade goes out through `onChange` and
 * returns as a new `choice`, from which the prices are worked out again. `usePurchase` receives
 * the total and the way to post, and hands back the shortfall, the error and the progress that the
 * view shows. The server's reply leaves through `onPosted`.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import type { PromotionComboInfo } from '@/api/endpoints/PromotionComboInfo';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { Duration } from '@/common/enums';
import { formatCurrency, getPaymentAmount, readPrice } from '@/common/money';
import { keepFocus } from '@/platform/keepFocus';
import { ChoosePaymentMethod } from '@/screens/wallet/terms/ChoosePaymentMethod';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { useAppSelector } from '@/store/hooks';
import { getPaymentLimits } from '@/store/userSlice';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { FormButton } from '@/ui/buttons/FormButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { adPurchase, failureOf, postAd, readOwnAds } from '../ending/postAd';
import type { ComboScreenParams } from '../ItemAddRouteParams';
import { CheckRow } from './CheckRow';
import { type ComboChoice, comboParts, getExtraDuration } from './comboRules';

/**
 * `formId`, `parts` and `adPrice` come from the route of the combo screen; `offer` and `choice`
 * belong to the parent, so nothing here may change them except through `onChange` and
 * `reloadOffer`.
 */
type ComboPurchaseProps = Pick<ComboScreenParams, 'formId' | 'parts' | 'adPrice'> & {
  offer: PromotionComboInfo;
  reloadOffer: () => void;
  choice: ComboChoice;
  onChange: (change: Partial<ComboChoice>) => void;
  onPosted: (reply: Partial<ItemAddSubmitReply>) => void;
  onClose: () => void;
};

/** Posts the ad together with its promotion, both paid from the wallet. */
export function ComboPurchase({
  formId,
  parts,
  adPrice,
  offer,
  reloadOffer,
  choice,
  onChange,
  onPosted,
  onClose,
}: ComboPurchaseProps) {
  const { plan, days } = choice;
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const limits = getPaymentLimits(useAppSelector(({ user }) => user));
  const { data: wallet } = useGetWalletInfoQuery();
  // The days as they were when this component mounted; later changes of `days` leave it alone. The
  // upgrade needs this fixed point: measured from the current days, a ticked upgrade from 7 to 14
  // would find nothing longer, and unticking could not lead back to 7.
  const [startDays] = useState(days);
  // A plan that the offer lacks gives an empty object, so the lookups below find no price instead
  // of throwing.
  const prices = offer[plan] ?? {};
  const price = readPrice(prices[days]);
  const placing = readPrice(adPrice);
  // With a promotion of 30 and a placement of 5 this is 35. The same number goes to `usePurchase`
  // and onto the button, so people pay what they read there.
  const total = price + placing;

  // From 3 days this is 7, from 7 it is 14; from 14 it stays 14, which is why the upgrade row is
  // left out for that start.
  const longer = getExtraDuration(startDays);
  const isUpgraded = days !== startDays;
  // Compares the two fixed durations, not the current one, so the amount in the row stays the same
  // whether it is ticked or not. If 7 days cost 20 and 14 cost 32, it reads 12 both times.
  const extra = readPrice(prices[longer]) - readPrice(prices[startDays]);

  // Prices, choice and posting are passed in together, so they have to describe the same offer:
  // `price` is the sum of what `buy` orders.
  const { pay, options, shortfall, error, isProcessing } = usePurchase<Partial<ItemAddSubmitReply>>({
    what: adPurchase(formId),
    choice,
    screen: 'combo',
    price: total,
    // Renews the prices of the promotion as well as the user's own ads. Only the result of
    // `readOwnAds` is returned, so a caller that waits does not wait for the offer.
    reloadOffer: () => {
      reloadOffer();
      return readOwnAds();
    },
    // The fields of the ad come first, then those of the promotion. `comboParts` takes
    // `selected_price` straight from the offer, as the server wrote it, not the number that
    // `readPrice` made for the sums here.
    buy: () => postAd(formId, [...parts, ...comboParts(offer, choice)]),
    errorOf: failureOf,
    onBought: onPosted,
  });

  // The placement gets a row only if it costs something, so an ad paid by a bundle shows just the
  // promotion and the wallet. The labels serve as keys below and must differ. Until the wallet has
  // loaded, its balance is a dash.
  const costs = [
    { label: t('combo_price'), value: formatCurrency(price) },
    ...(placing > 0 ? [{ label: t('ad_price'), value: formatCurrency(placing) }] : []),
    { label: t('wallet_balance'), value: wallet?.balance ?? '—' },
  ];

  // The payment methods appear only while the wallet falls short. Their `key` is the chosen
  // option, so another choice mounts the block afresh, with a new default method and amount.
  return (
    <View>
      <View style={styles.content}>
        <View style={styles.close}>
          <CloseButton onPress={onClose} />
        </View>
        <KText type="h-lg" accessibilityRole="header" style={styles.text}>
          {t('post_with_promotion')}
        </KText>
        <KText type="p-md" style={styles.light}>
          {t('increase_visibility')}
        </KText>
        <View style={styles.box}>
          <Line label={t('selected_combo')} value={prices.name || t('top_boost')} />
          <Line label={t('valid_for')} value={`${days} ${t('days')}`} />
          {startDays !== Duration.FOURTEEN_DAYS && (
            <CheckRow isChecked={isUpgraded} onPress={() => onChange({ days: isUpgraded ? startDays : longer })}>
              <KText type="p-sm" style={styles.upgrade}>
                {t('upgrade_for_extra', { days: longer, amount: formatCurrency(extra) })}
              </KText>
            </CheckRow>
          )}
        </View>
        <View style={styles.costs}>
          {costs.map(({ label, value }, index) => (
            <View key={label} style={[styles.cost, index > 0 && styles.divided]}>
              <Line label={label} value={value} />
            </View>
          ))}
        </View>
        {shortfall > 0 && (
          <ChoosePaymentMethod
            key={options.chosen}
            editableInput
            isBottomSheetInput
            price={getPaymentAmount({ diffOfWalletAndPrice: shortfall, ...limits })}
            minRequiredAmount={shortfall}
            defaultMethod={options.paymentChoice.selectedPaymentOption}
            onPaymentMethodChange={(selectedPaymentOption) => options.onPaymentMethodChange({ selectedPaymentOption })}
            onAmountChange={options.onAmountValidationChange}
            amountError={options.amountError}
          />
        )}
        <PaymentError error={error} style={styles.error} />
        <View {...keepFocus}>
          <FormButton label={`${t('post')} (${formatCurrency(total)})`} onPress={pay} />
        </View>
      </View>
      {isProcessing && <PaymentProcessing />}
    </View>
  );
}

function Line({ label, value }: { label: string; value: string }) {
  const styles = useStyles(makeStyles);

  return (
    <View style={styles.line}>
      <KText type="p-md" style={styles.light}>
        {label}
      </KText>
      <KText type="h-sm" style={styles.text}>
        {value}
      </KText>
    </View>
  );
}

/**
 * Shared by the purchase and its lines. `flexShrink` lets a long label or value wrap within the
 * row instead of running out of it.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { gap: 12, padding: 20, paddingBottom: 32 },
    close: { alignItems: 'flex-end' },
    text: { flexShrink: 1, color: colors.text100 },
    light: { flexShrink: 1, color: colors.text300 },
    box: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: colors.bgSecondary },
    upgrade: { flexShrink: 1, color: colors.textBrand },
    costs: { paddingHorizontal: 16, borderWidth: 1, borderRadius: 12, borderColor: colors.border100 },
    cost: { paddingVertical: 12 },
    divided: { borderTopWidth: 1, borderColor: colors.border100 },
    line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    error: { color: colors.textError },
  });
