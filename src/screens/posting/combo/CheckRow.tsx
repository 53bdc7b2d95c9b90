/*
 * Draws a pressable row with a tick box in front of whatever children it is given; it holds no
 * state, so the tick only changes when the parent answers `onPress` with a new `isChecked`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';

type CheckRowProps = { isChecked: boolean; onPress: () => void; children: ReactNode };

export function CheckRow({ isChecked, onPress, children }: CheckRowProps) {
  const Box = isChecked ? SquareRadioIcon : SquareUncheckedRadioIcon;

  return (
    <CAction accessibilityRole="checkbox" aria-checked={isChecked} onPress={onPress} style={styles.row}>
      <Box width={24} height={24} style={styles.box} />
      {children}
    </CAction>
  );
}

/**
 * `flexShrink: 0` keeps the box at 24 by 24 when a long text beside it has to wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  box: { flexShrink: 0 },
});
