/*
 * Turns one option of the options sheet into a pressable row with a mark, an optional icon and a
 * label. The sheet keeps the choice and passes it down as `isChosen`, so a press changes nothing
 * here until the sheet renders the row again. Drawing the icon is left to the shared `OptionIcon`.
 */
import { StyleSheet, View } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { OptionIcon } from '@/ui/rows/OptionIcon';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import RoundRadioIcon from './radio_checked.svg';
import RoundUncheckedRadioIcon from './radio_unchecked.svg';

/** The type of options whose pictures keep their own colours. */
const NON_EDITABLE_ICONS_KEY = 'non-editable-asset';

type OptionSheetRowProps = {
  label: string;
  /**
   * Decides both the shape of the mark and the role that is announced: checkbox or radio.
   */
  isMany: boolean;
  isChosen: boolean;
  /** A colour ("#…") or a picture's address; any other text leaves the place empty. */
  icon?: string;
  /**
   * Only compared with `NON_EDITABLE_ICONS_KEY`; other values, or none, have the icon tinted in
   * the text colour.
   */
  optionType?: string;
  /**
   * A label that needs more lines is cut off.
   */
  numberOfLines: number;
  onPress: () => void;
};

/**
 * The sheet passes an empty `icon` for an option without a picture among others that have one.
 * That still renders `OptionIcon`; only undefined leaves it out.
 */
export function OptionSheetRow({
  label,
  isMany,
  isChosen,
  icon,
  optionType,
  numberOfLines,
  onPress,
}: OptionSheetRowProps) {
  const { colors } = useAppTheme();
  // Unpacked by position, so the checked icon has to come first in both pairs.
  const [Checked, Unchecked] = isMany
    ? [SquareRadioIcon, SquareUncheckedRadioIcon]
    : [RoundRadioIcon, RoundUncheckedRadioIcon];
  const Mark = isChosen ? Checked : Unchecked;

  return (
    <CAction
      accessibilityRole={isMany ? 'checkbox' : 'radio'}
      accessibilityLabel={label}
      aria-checked={isChosen}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.mark}>
        <Mark width={20} height={20} />
      </View>
      {icon !== undefined && (
        <OptionIcon icon={icon} tint={optionType === NON_EDITABLE_ICONS_KEY ? null : colors.text100} />
      )}
      <KText type="p-lg" numberOfLines={numberOfLines} style={[styles.label, { color: colors.text100 }]}>
        {label}
      </KText>
    </CAction>
  );
}

/**
 * `flexShrink` makes a long label give way inside the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingRight: 20 },
  mark: { width: 20, height: 20, marginRight: 14 },
  label: { flexShrink: 1, marginTop: 2, paddingRight: 20 },
});
