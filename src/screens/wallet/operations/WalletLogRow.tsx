/*
 * Shows one wallet operation as a row: date, type and an optional title on the left, the amount on
 * the right. The texts appear as they come in the entry, without formatting.
 */
import { StyleSheet, View } from 'react-native';
import type { WalletLogEntry } from '@/api/endpoints/wallet';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

export function WalletLogRow({ date, payment_type: type, title, amount }: WalletLogEntry) {
  const styles = useStyles(makeStyles);

  // `!!title` keeps an empty title from being rendered as bare text inside a View, which React
  // Native doesn't allow.
  return (
    <View style={styles.row}>
      <View style={styles.column}>
        <TextWrapper style={styles.strong}>{date}</TextWrapper>
        <TextWrapper style={styles.type}>{type}</TextWrapper>
        {!!title && <TextWrapper style={styles.title}>{title}</TextWrapper>}
      </View>
      <TextWrapper numberOfLines={1} style={[styles.column, styles.strong, styles.amount]}>
        {amount}
      </TextWrapper>
    </View>
  );
}

/**
 * Both sides take `column`, so they share the width equally, and a long amount is cut to one line
 * within its half.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      gap: 10,
      marginHorizontal: 20,
      paddingVertical: 14,
      borderBottomWidth: 1,
      borderBottomColor: colors.border100,
    },
    column: { flex: 1 },
    strong: { fontSize: 14, fontWeight: '500', color: colors.text100 },
    type: { marginTop: 8, fontSize: 14, color: colors.text200 },
    title: { marginTop: 6, fontSize: 13, color: colors.text300 },
    amount: { textAlign: 'right' },
  });
