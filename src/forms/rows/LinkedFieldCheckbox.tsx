/*
 * Compares two values of a form and shows a tick while they match, so the tick mostly follows from
 * the values and isn't stored. The one thing kept is the value at which people took the tick away.
 * Unticking leaves the target as it is, and ticking again calls `onCopy`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

type LinkedFieldCheckboxProps = {
  label: string;
  sourceValue: unknown;
  targetValue: unknown;
  /** Gives the target the source's value. */
  onCopy: () => void;
  lastRow: boolean;
};

/** Copies one row's value into another. It is ticked as long as both values are the same. */
export function LinkedFieldCheckbox({ label, sourceValue, targetValue, onCopy, lastRow }: LinkedFieldCheckboxProps) {
  const styles = useStyles(makeStyles);
  /** The value at which people have unticked the box: it stays unticked until that value changes. */
  const [unticked, setUnticked] = useState<unknown>();
  // An empty source never counts as ticked, even if the target is empty too. The comparison is
  // strict: 1 and "1" differ.
  const isTicked = !!sourceValue && sourceValue === targetValue && sourceValue !== unticked;

  const press = () => {
    // With "a" in both rows, a first press keeps "a" here and the tick goes; a second press clears
    // it and copies again. If both values later become "b", the tick returns by itself.
    setUnticked(isTicked ? sourceValue : undefined);
    if (!isTicked && sourceValue !== undefined && sourceValue !== null) onCopy();
  };

  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isTicked}
      onPress={press}
      style={({ pressed }) => [styles.line, lastRow && styles.lastLine, pressed && styles.pressed]}
    >
      <View style={styles.mark}>
        {isTicked ? <SquareRadioIcon width={20} height={20} /> : <SquareUncheckedRadioIcon width={20} height={20} />}
      </View>
      <KText type="p-lg" style={styles.label}>
        {label}
      </KText>
    </Pressable>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      width: '100%',
      paddingVertical: 20,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: colors.border100,
    },
    lastLine: { borderBottomWidth: 0 },
    pressed: { opacity: 0.7 },
    mark: { width: 20, height: 20, marginRight: 12 },
    label: { flex: 1, fontSize: 16, color: colors.text100 },
  });
