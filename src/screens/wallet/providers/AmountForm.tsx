/*
 * Takes an amount in dram, checks it against the user's payment limits and passes it to the
 * `onPay` that a provider's screen supplies. The button and the keyboard's submit key run the same
 * check. A wrong amount opens an error overlay and `onPay` isn't called; a right one is sent
 * inside `withPaymentWindow`.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { getPaymentAmountError } from '@/common/money';
import { withPaymentWindow } from '@/platform/paymentApps';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { getPaymentLimits } from '@/store/userSlice';
import { FormButton } from '@/ui/buttons/FormButton';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { DramTextInput } from '../terms/DramTextInput';

/** How much to top up with through one payment app. */
export function AmountForm({ onPay }: { onPay: (payment: { amount: string }) => Promise<void> }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const limits = getPaymentLimits(useAppSelector(({ user }) => user));
  // Kept as the text of the field and passed on as such; only the check turns it into a number.
  const [amount, setAmount] = useState('3000');

  // An emptied field counts as 0 here, because `Number('')` is 0, so it goes through the same
  // check as a typed amount.
  const pay = () => {
    const { message } = getPaymentAmountError({ amount: Number(amount), ...limits });
    if (message) dispatch(openMessageOverlay({ title: message, body: '', type: 'error' }));
    else withPaymentWindow(() => onPay({ amount }));
  };

  return (
    <>
      <TextWrapper color="veryLight" style={styles.prompt}>
        {t('wallet_topup_prompt')}
      </TextWrapper>
      <View style={[styles.card, { backgroundColor: colors.bgPrimary }]}>
        <DramTextInput
          value={amount}
          onChangeText={setAmount}
          onSubmitEditing={pay}
          isBottomSheetInput={false}
          inputProps={{ accessibilityLabel: t('amount') }}
          inputStyle={styles.amount}
        />
        <FormButton label={t('pay')} onPress={pay} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  prompt: { textAlign: 'center' },
  card: { gap: 16, borderRadius: 16 },
  amount: { paddingLeft: 40, fontSize: 24 },
});
