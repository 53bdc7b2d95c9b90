/*
 * Draws the mark in front of an option, purely from its two props; it does not react to presses
 * itself.
 */
import { StyleSheet, View } from 'react-native';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Round for one choice, square for many. */
export function PickerMark({ isMany, isMarked }: { isMany: boolean; isMarked: boolean }) {
  const { colors } = useAppTheme();
  const Square = isMarked ? SquareRadioIcon : SquareUncheckedRadioIcon;

  // Both shapes fill the same 20 by 20 place, so the label beside them does not move when the mark
  // changes.
  return (
    <View style={styles.place}>
      {isMany ? (
        <Square width={20} height={20} />
      ) : (
        <View style={[styles.ring, { borderColor: isMarked ? colors.textBrand : colors.textDisabled }]}>
          {isMarked && <View style={[styles.dot, { backgroundColor: colors.textBrand }]} />}
        </View>
      )}
    </View>
  );
}

/**
 * Each radius is half the width, which makes the circles. Inside the 1.5 border the ring has 17
 * left, so the dot of 10 has 3.5 around it.
 */
const styles = StyleSheet.create({
  place: { width: 20, height: 20, marginRight: 8 },
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 1.5, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
