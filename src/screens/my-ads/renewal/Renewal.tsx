/*
 * Shows one of three views: success once the renewal is done, a loader or a failure while there is
 * no form, and otherwise the form with its choices, terms and button. `useRenewal` holds the state
 * and sends the requests. Its result is spread into the options and the notice and passed to the
 * functions of `renewRules`, so they judge the same choice.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { keepFocus } from '@/platform/keepFocus';
import { createPromotionStyles } from '@/screens/promotion/widgets/createPromotionStyles';
import { PostInfo } from '@/screens/promotion/widgets/PostInfo';
import { PromotionInfo } from '@/screens/promotion/widgets/PromotionInfo';
import { SuccessScreen } from '@/screens/promotion/widgets/SuccessScreen';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { type RenewArgs, renewBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import AlertIcon from './alert.svg';
import AutoRenewIcon from './auto_renewed.svg';
import { ErrorMessage } from './ErrorMessage';
import RenewInfoIcon from './renew_info.svg';
import SuccessfullyRenewedIcon from './renewed.svg';
import { RenewalNotice } from './RenewalNotice';
import { RenewalOptions } from './RenewalOptions';
import { canRenew, getTerms, needsUpgrade, readRenewChoices } from './renewRules';
import { useRenewal } from './useRenewal';

type RenewalProps = RenewArgs & { onClose: () => void };

/** The content of the renewal sheet for one ad. */
export function Renewal({ onClose, ...opening }: RenewalProps) {
  // `opening` stays whole for `useRenewal`; only `onClose` is split off.
  const { item } = opening;
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(createPromotionStyles);
  const renewal = useRenewal(opening, onClose);
  const { form, position, isLater, error, fieldError } = renewal;
  // For an ad that the server reports as renewed, the options and the button are left out, while
  // the notice and the terms can still show.
  const isRenewed = !!form?.infoData?.isRenewed;

  // Has to come before the check for a form, or a finished renewal without one would show the
  // loader. `readRenewChoices` accepts an undefined form and then reports no range.
  if (renewal.isDone) {
    // Position 0 is "never", so automatic renewal is announced only for another position together
    // with a range of counts. With "Weekly" at position 1 and counts from 1 to 3 it is; with the
    // same position and a term too short for a count, the ad is announced as renewed once.
    const isRepeated = position !== 0 && !!readRenewChoices(form).countRange;
    return (
      <KBottomSheetScrollView contentContainerStyle={styles.scrollViewContainer}>
        <SuccessScreen
          image={isRepeated ? <AutoRenewIcon /> : <SuccessfullyRenewedIcon />}
          title={t(isRepeated ? 'ad_was_successfully_autorenewed' : 'ad_was_successfully_renewed')}
          onClose={onClose}
        />
      </KBottomSheetScrollView>
    );
  }
  if (!form) {
    // `hasFailed` matters only here: a failure while a form is present doesn't replace the form.
    return (
      <KBottomSheetScrollView contentContainerStyle={styles.initialLoaderContainer}>
        {renewal.hasFailed ? <FailedRequestElement tryAgain={renewal.tryAgain} /> : <KActivityIndicator />}
      </KBottomSheetScrollView>
    );
  }
  // The notice also appears without `hasNotice` when the chosen interval needs another account
  // type. In `PurchaseOptionsBlock`, `getTerms` is spread after `renewal.options`, so its values
  // win where names coincide. The position is turned into the server's value: with `repeatValues`
  // of 0 and 1, position 1 gives 1, and with no values the result is NaN. Both buttons call
  // `renewal.renew`, but only the primary one is disabled while a form is fetched or when
  // `canRenew` says no; reminding later needs no valid choice.
  return (
    <>
      {renewal.isProcessing && <PaymentProcessing />}
      <KBottomSheetScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.scrollViewContainer, styles.container]}
      >
        <KText type="h-xl" accessibilityRole="header" style={styles.headerText}>
          {t('renew_your_ad')}
        </KText>
        <View>
          <PostInfo item={item} />
          <PromotionInfo
            title={t('renew_promotion_title')}
            titleType="h-sm"
            icon={<RenewInfoIcon />}
            points={[t('renew_benefit_1'), t('renew_benefit_2')]}
            pointerColor={colors.accentMalachite}
          />
        </View>
        {!isRenewed && <RenewalOptions {...renewal} />}
        {(renewal.hasNotice || needsUpgrade(renewal)) && <RenewalNotice {...renewal} item={item} onClose={onClose} />}
        {renewal.isPriced && (
          <PurchaseOptionsBlock
            {...renewal.options}
            {...getTerms(renewal)}
            selectedAutoRenewValue={Number(readRenewChoices(form).repeatValues[position])}
            selectedPurchaseMethod={renewal.method}
            onPurchaseMethodChanged={renewal.setMethod}
            sheetRef={renewBottomSheetRef}
            post={item}
            isBottomSheetInput
          />
        )}
        {!!fieldError && <ErrorMessage message={fieldError} />}
        <PaymentError error={error} />
        {!isRenewed && (
          <View {...keepFocus}>
            {isLater ? (
              <KButton type="secondary" fullWidth onPress={renewal.renew} style={styles.remindButton}>
                <AlertIcon />
                <KText type="h-sm" style={styles.remindText}>
                  {t('remind_me_later')}
                </KText>
              </KButton>
            ) : (
              <KButton
                type="primary"
                fullWidth
                title={t('renew')}
                isDisabled={renewal.isFetching || !canRenew(renewal, renewal.isBundleSelected)}
                onPress={renewal.renew}
              />
            )}
          </View>
        )}
      </KBottomSheetScrollView>
    </>
  );
}
