/*
 * Draws one option of a multi-select list as a pressable row, with a square mark in front when
 * several may be chosen. The row keeps no state: what is chosen or blocked arrives as props, and a
 * press hands the row's id, name and group back through `onPress`, so the parent decides what the
 * press means.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { KText } from '@/ui/text/KText';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import type { MultiSelectRow } from './multiSelectRules';

type MultiSelectOptionProps = MultiSelectRow & {
  isMany: boolean;
  isSelected: boolean;
  /** Looks disabled, but a press explains why nothing can be added. */
  isDisabled: boolean;
  onPress: (row: MultiSelectRow) => void;
};

export function MultiSelectOption({
  id,
  name,
  group,
  isMany,
  isSelected,
  isDisabled,
  onPress,
}: MultiSelectOptionProps) {
  const styles = useStyles(makeStyles);
  // A chosen row keeps its normal look even when `isDisabled` is true. Only the opacity, the
  // name's colour and the press feedback depend on this flag; the touchable itself stays enabled,
  // so `onPress` still fires.
  const looksDisabled = isDisabled && !isSelected;

  return (
    <TouchableOpacity
      accessibilityRole={isMany ? 'checkbox' : 'button'}
      aria-checked={isMany ? isSelected : undefined}
      activeOpacity={looksDisabled ? 1 : 0.7}
      onPress={() => onPress({ id, name, group })}
      style={[styles.row, looksDisabled && styles.disabled]}
    >
      {isMany && (isSelected ? <SquareRadioIcon /> : <SquareUncheckedRadioIcon />)}
      <KText type="p-lg" style={[styles.name, looksDisabled && styles.disabledName]}>
        {name}
      </KText>
    </TouchableOpacity>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      marginHorizontal: 20,
      paddingVertical: 16,
      borderBottomWidth: 1,
      borderBottomColor: colors.border100,
    },
    disabled: { opacity: 0.5 },
    name: { flex: 1, color: colors.text100 },
    disabledName: { color: colors.textDisabled },
  });
