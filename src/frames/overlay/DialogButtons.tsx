/*
 * Lays out two equally wide buttons and leaves all behaviour to the caller, who supplies the
 * labels and handlers.
 */
import type { ColorValue } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';

type DialogButtonsProps = {
  /**
   * The caller picks this colour, while that of `confirm` follows from `isDisabled`.
   */
  cancel: { label: string; color: ColorValue; onPress: () => void };
  /**
   * Leaving out `isDisabled` gives an active button in the brand colour.
   */
  confirm: { label: string; isDisabled?: boolean; onPress: () => void };
  fontSize?: number;
};

/** The two buttons at the bottom of a dialog, "cancel" on the left. */
export function DialogButtons({ cancel, confirm, fontSize }: DialogButtonsProps) {
  const { colors } = useAppTheme();
  const { width } = useFrameSize();
  // A size from the caller wins. Without one, a frame 320 wide gets 14 and one 321 wide gets 17,
  // so that longer labels have a better chance of fitting into half a row.
  const size = { fontSize: fontSize ?? (width <= 320 ? 14 : 17) };

  return (
    <View style={styles.row}>
      <CAction onPress={cancel.onPress} style={styles.half}>
        <KText style={[styles.label, size, { color: cancel.color }]}>{cancel.label}</KText>
      </CAction>
      <CAction onPress={confirm.onPress} isDisabled={confirm.isDisabled} style={styles.half}>
        <KText style={[styles.label, size, { color: confirm.isDisabled ? colors.textDisabled : colors.textBrand }]}>
          {confirm.label}
        </KText>
      </CAction>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  half: { flex: 1, justifyContent: 'center', paddingVertical: 20, paddingHorizontal: 2 },
  label: { fontWeight: '500', fontFamily: 'Kelvo-Medium', textAlign: 'center' },
});
