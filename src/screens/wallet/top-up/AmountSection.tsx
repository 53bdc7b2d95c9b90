/*
 * Lays out a payment card with a prompt, an amount field and, when validation has failed, the
 * reason below the field. It holds no state: the amount and the error come from the parent, and
 * each edit goes back through `setAmount`. Image and subtitle go on to `PaymentSection`, which
 * draws the frame.
 */
import { type ReactNode, useId } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { wrongField } from '@/ui/fields/wrongField';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { DramTextInput } from '../terms/DramTextInput';
import { PaymentSection } from './PaymentSection';

export type AmountSectionProps = {
  amount: string;
  setAmount: (amount: string) => void;
  errorMessage?: string;
  isBottomSheetInput?: boolean;
};

/** For the payment apps: how much to top up with. */
export function AmountSection({
  amount,
  setAmount,
  errorMessage,
  isBottomSheetInput,
  ...section
}: AmountSectionProps & { image: ReactNode; subtitle: string }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // Shared by the field and the error text, so that `wrongField` can tie the one to the other.
  const errorId = useId();

  // An empty `errorMessage` counts as no error: spreading it adds no props, and `!!` keeps the
  // bare string from being rendered inside a `View`.
  return (
    <PaymentSection {...section}>
      <View style={styles.column}>
        <KText type="p-sm" style={styles.prompt}>
          {t('wallet_topup_prompt')}
        </KText>
        <DramTextInput
          value={amount}
          onChangeText={setAmount}
          isBottomSheetInput={isBottomSheetInput}
          inputProps={{ accessibilityLabel: t('amount'), ...(errorMessage && wrongField(errorMessage, errorId)) }}
        />
        {!!errorMessage && (
          <SpokenText id={errorId} type="p-xs" style={styles.error}>
            {errorMessage}
          </SpokenText>
        )}
      </View>
    </PaymentSection>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    column: { gap: 8 },
    prompt: { color: colors.text400 },
    error: { color: colors.textError },
  });
