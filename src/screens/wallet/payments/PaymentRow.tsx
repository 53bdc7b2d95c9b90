/*
 * Draws one payment as a row of up to three lines: date, amount and receipt button, then the
 * payment's method and type with a dot between them, then a title if there is one. The texts
 * appear as `payment` holds them, without formatting. The row only reports a tap on the receipt
 * button through `onReceiptPress`; loading and showing the receipt is left to the parent.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { PaymentEntry } from '@/api/endpoints/wallet';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { ReceiptIcon } from './ReceiptIcon';

type PaymentRowProps = { payment: PaymentEntry; onReceiptPress: () => void };

export function PaymentRow({ payment, onReceiptPress }: PaymentRowProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  // `!!` turns an empty string or 0 into false, since React Native can fail on such a bare value
  // inside a `View`. The wrapper around the receipt button stays even without one, and `hitSlop`
  // widens the small target by 10 on each side.
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <TextWrapper style={styles.date}>{payment.date}</TextWrapper>
        <TextWrapper numberOfLines={1} style={styles.amount}>
          {payment.amount}
        </TextWrapper>
        <View style={styles.receipt}>
          {!!payment.has_receipt && (
            <CAction accessibilityLabel={t('electronic_receipt')} hitSlop={10} onPress={onReceiptPress}>
              <ReceiptIcon />
            </CAction>
          )}
        </View>
      </View>
      <View style={styles.line}>
        <TextWrapper numberOfLines={1} style={styles.way}>
          {payment.payment_method}
        </TextWrapper>
        <View style={styles.dot} />
        <TextWrapper numberOfLines={1} style={[styles.way, styles.purpose]}>
          {payment.payment_type}
        </TextWrapper>
      </View>
      {!!payment.title && <TextWrapper style={styles.title}>{payment.title}</TextWrapper>}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: {
      gap: 4,
      marginHorizontal: 20,
      paddingVertical: 14,
      borderBottomWidth: 1,
      borderBottomColor: colors.border100,
    },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    date: { flex: 1, fontSize: 16, fontWeight: '500', color: colors.text100 },
    amount: { fontSize: 16, fontWeight: '600', textAlign: 'right', color: colors.text100 },
    /** Keeps its width without a receipt, so that all amounts are aligned. */
    receipt: { width: 4 },
    way: { fontSize: 14, color: colors.text400 },
    purpose: { flexShrink: 1 },
    dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: colors.text400 },
    title: { fontSize: 13, color: colors.text300 },
  });
