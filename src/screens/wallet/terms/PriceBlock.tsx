/*
 * Draws a bordered box of details about a paid service, with a line between one group and the
 * next. Props decide which groups are there; without a group nothing is drawn. The choice between
 * now and later is the box's own state: it's reported through `onPurchaseMethodChanged`, and
 * choosing later hides the error and the bundle suggestion. The balance comes from the wallet
 * query, which is asked again on mount and when the screen gets focus.
 */
import { NavigationContext } from '@react-navigation/native';
import dayjs from 'dayjs';
import { Fragment, isValidElement, type ReactNode, use, useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetWalletInfoQuery } from '@/api/endpoints/wallet';
import { RenewPurchaseMethodEnum } from '@/common/enums';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openCalendarOverlay, type OverlayCalendar } from '@/store/overlaySlice';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { isIndividual } from './isIndividual';
import { PurchaseMethod } from './PurchaseMethod';

/** Dates come in seconds, or as texts ready to be shown. */
export type PriceBlockProps = {
  validFor?: string;
  validUntil?: string;
  duration?: string;

  showRenewInfo?: boolean;
  renewalsAmount?: number;
  firstRenewal?: number;
  hideFirstRenewal?: boolean;
  nextRenewal?: number;
  lastRenewal?: string;
  autorenewDates?: OverlayCalendar['markedDates'];

  hidePrice?: boolean;
  price?: string;
  /** Shown in place of `price`. */
  priceComponent?: ReactNode;
  bundleExpirationDate?: string;
  /** Offers a choice between now and later. */
  allowRemindLater?: boolean;
  nextFreeRenewDate?: string;
  onPurchaseMethodChanged?: (method: RenewPurchaseMethodEnum) => void;
  showWalletInfo?: boolean;

  showBundleSuggestion?: boolean;
  notEnoughBundleValue?: boolean;
  hidePurchaseBundleButton?: boolean;
  onPurchaseBundlePress?: () => void;

  errorMessage?: string;
};

/** The price of a paid service with its dates, and the balance to pay it from. */
export function PriceBlock({
  validFor,
  validUntil,
  duration,
  showRenewInfo,
  renewalsAmount,
  firstRenewal,
  hideFirstRenewal,
  nextRenewal,
  lastRenewal,
  autorenewDates = [],
  hidePrice,
  price = '',
  priceComponent,
  bundleExpirationDate,
  allowRemindLater,
  nextFreeRenewDate,
  onPurchaseMethodChanged,
  showWalletInfo,
  showBundleSuggestion,
  notEnoughBundleValue,
  hidePurchaseBundleButton,
  onPurchaseBundlePress,
  errorMessage,
}: PriceBlockProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const dispatch = useAppDispatch();
  // Read from the context itself, since `useNavigation` throws outside a navigator; without one,
  // `navigation` is undefined and no focus listener is added.
  const navigation = use(NavigationContext);
  const isForIndividual = useAppSelector(({ user }) => isIndividual(user));
  const { data: wallet, refetch } = useGetWalletInfoQuery(undefined, { refetchOnMountOrArgChange: true });
  const [method, setMethod] = useState<RenewPurchaseMethodEnum>(RenewPurchaseMethodEnum.NOW);
  const isNow = method === RenewPurchaseMethodEnum.NOW;
  // "Later" can't stay chosen when it is no longer offered.
  if (!isNow && !allowRemindLater) setMethod(RenewPurchaseMethodEnum.NOW);

  // Runs on mount too, so the parent learns of the initial "now". As an effect event it calls the
  // latest callback, while a parent that passes a new function on each render doesn't set off
  // another report.
  const report = useEffectEvent(() => onPurchaseMethodChanged?.(method));
  useEffect(() => report(), [method]);

  // The balance may have changed while another screen was in front, so focus loads it again.
  // `addListener` returns the function that removes the listener, and the effect hands it back as
  // its cleanup.
  const reload = useEffectEvent(() => void refetch());
  useEffect(() => navigation?.addListener('focus', () => reload()), [navigation]);

  // A known next renewal takes the place of both the count and the first renewal. A first renewal
  // without a date, or with 0, reads as "now". The link to the calendar comes with `lastRenewal`,
  // and opens it with `autorenewDates` marked.
  const renewals = showRenewInfo && (
    <>
      {!!renewalsAmount && !nextRenewal && <Row label={t('renewal_count')} value={`${renewalsAmount}`} />}
      {!nextRenewal && !hideFirstRenewal && (
        <Row
          label={t('first_renewal')}
          value={firstRenewal ? dayjs.unix(firstRenewal).format('DD.MM.YYYY') : t('now')}
        />
      )}
      {!!nextRenewal && <Row label={t('next_renewal')} value={dayjs.unix(nextRenewal).format('DD.MM.YYYY, HH:mm')} />}
      {!!lastRenewal && (
        <>
          <Row label={t('last_renewal')} value={lastRenewal} />
          <CAction onPress={() => dispatch(openCalendarOverlay({ markedDates: autorenewDates }))} hitSlop={8}>
            <KText type="p-sm" style={styles.dates}>
              {t('show_all_renewal_dates')}
            </KText>
          </CAction>
        </>
      )}
    </>
  );

  // `hidePrice` takes away the whole group: the balance and the bundle suggestion go with the
  // price. Of the two options just the first gets `priceComponent` and the bundle's expiry; the
  // later one reads as free. The suggestion is for accounts that aren't an individual's, as long
  // as "now" is chosen.
  const payment = !hidePrice && (
    <>
      {allowRemindLater ? (
        <>
          <PurchaseMethod
            name={RenewPurchaseMethodEnum.NOW}
            label={t('now')}
            isSelected={isNow}
            onSelect={setMethod}
            tooltipText={t('paid_renew_hint')}
            priceComponent={priceComponent}
            price={price}
            bundleExpirationDate={bundleExpirationDate}
          />
          <PurchaseMethod
            name={RenewPurchaseMethodEnum.LATER}
            label={t('later_at', { date: nextFreeRenewDate })}
            isSelected={!isNow}
            onSelect={setMethod}
            price={t('free')}
          />
        </>
      ) : (
        <Row
          label={t('price')}
          value={priceComponent ?? price}
          hint={bundleExpirationDate && `${t('expires_in')} ${bundleExpirationDate}`}
        />
      )}
      {showWalletInfo && <Row label={t('wallet_balance')} value={wallet?.balance} />}
      {showBundleSuggestion && !isForIndividual && isNow && (
        <View style={styles.suggestion}>
          <KText type="p-xs" style={styles.hint}>
            {t(notEnoughBundleValue ? 'number_of_ads_not_enough' : 'no_active_bundles')}
          </KText>
          {!hidePurchaseBundleButton && (
            <CAction onPress={onPurchaseBundlePress} hitSlop={8}>
              <KText type="p-sm" style={styles.link}>
                {t('purchase_bundle')}
              </KText>
            </CAction>
          )}
        </View>
      )}
    </>
  );

  // Paying later needs no money now, so a lack of it isn't shown then.
  const error = isNow && !!errorMessage && (
    <SpokenText type="p-sm" style={styles.error}>
      {errorMessage}
    </SpokenText>
  );

  // Groups that are off are falsy here and get filtered out before the lines are placed, so three
  // groups get two lines and there is none at the top. The early return below may stand here
  // because the hooks have all run by then.
  const groups = [
    !!validFor && <Row label={t('valid_duration')} value={validFor} />,
    !!validUntil && <Row label={t('valid_until')} value={validUntil} />,
    !!duration && <Row label={t('duration')} value={duration} />,
    renewals,
    payment,
    error,
  ].filter(Boolean);
  if (!groups.length) return null;

  return (
    <View style={styles.box}>
      {groups.map((group, i) => (
        <Fragment key={i}>
          {i > 0 && <View style={styles.line} />}
          {group}
        </Fragment>
      ))}
    </View>
  );
}

/**
 * A label with its value, and a hint under both. An element is drawn as it is; a string is put
 * into a `KText`, since React Native accepts strings just inside a text component. With `value`
 * undefined, as the balance is until the wallet loads, the right side stays empty.
 */
function Row({ label, value, hint }: { label: string; value?: ReactNode; hint?: string }) {
  const styles = useStyles(makeStyles);

  return (
    <View>
      <View style={styles.row}>
        <KText type="p-sm" style={styles.label}>
          {label}
        </KText>
        {isValidElement(value) ? (
          value
        ) : (
          <KText type="h-sm" style={styles.value}>
            {value}
          </KText>
        )}
      </View>
      {!!hint && (
        <KText type="p-xs" style={styles.hint}>
          {hint}
        </KText>
      )}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    box: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 12, borderColor: colors.border100 },
    line: { height: 1, backgroundColor: colors.border100 },
    row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
    label: { maxWidth: '70%', flexShrink: 1, color: colors.text200 },
    value: { flexShrink: 1, color: colors.text100, textAlign: 'right' },
    dates: { color: colors.text100, textDecorationLine: 'underline' },
    suggestion: { gap: 8, alignItems: 'flex-start' },
    hint: { color: colors.text400 },
    link: { color: colors.textBrand },
    error: { color: colors.controlError100 },
  });
