/*
 * Shows a receipt in a bottom sheet that is opened through `receiptBottomSheetRef`, with the
 * title, rows and id passed along in that call. A row is a name with its value, or a dashed line
 * where both are "-". The rows sit in a scroll view, as a receipt can be longer than the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { receiptBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useFilledSheet } from '@/ui/sheets/useFilledSheet';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { useFrameSize } from '@/ui/useFrameSize';

const OPENING_DELAY = 300;

/** An electronic receipt, as the tax service prints it. */
export function ReceiptBottomSheet() {
  const styles = useStyles(makeStyles);
  const { height } = useFrameSize();
  const { sheetRef, args } = useFilledSheet(receiptBottomSheetRef, { delay: OPENING_DELAY });
  // `args` may be undefined, so the fallbacks let the sheet render with no title and no rows.
  const { title, receipt = [], receiptId } = args ?? {};

  // The key remounts the scroll view for another receipt, so it starts at the top instead of where
  // the last one was left. Rows keep no state, so their index will do as key. With a frame height
  // of 800, the limit for the content is 650.
  return (
    <KBottomSheet ref={sheetRef} name="electronic_receipt" maxDynamicContentSize={height - 150}>
      <KBottomSheetScrollView key={receiptId} contentContainerStyle={styles.content}>
        <KText type="h-lg" accessibilityRole="header" style={styles.title}>
          {title}
        </KText>
        {receipt.map(({ name, value }, i) =>
          name === '-' && value === '-' ? (
            <View key={i} style={styles.line} />
          ) : (
            <View key={i} style={styles.row}>
              <KText type="h-sm" style={styles.name}>
                {name}
              </KText>
              <KText type="p-sm" style={styles.value}>
                {value}
              </KText>
            </View>
          ),
        )}
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { padding: 16, paddingBottom: 100 },
    title: { marginBottom: 8, textAlign: 'center', color: colors.text100 },
    line: { marginVertical: 8, borderWidth: 0.5, borderStyle: 'dashed', borderColor: colors.text100 },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16, paddingVertical: 10 },
    name: { flexShrink: 1, color: colors.text100 },
    value: { flexShrink: 1, textAlign: 'right', color: colors.text100 },
  });
