/*
 * Draws one option as a pressable row: a mark, perhaps an icon, and the label. The row keeps no
 * state; its parent says whether it is chosen and handles the press. The text of `icon` decides
 * whether a swatch, a picture or an empty place is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { CAction } from '@/ui/CAction';
import { CachedImage } from '@/ui/CachedImage';
import { KText } from '@/ui/KText';
import { SquareRadioIcon } from '@/ui/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/SquareUncheckedRadioIcon';
import { useAppTheme } from '@/ui/useAppTheme';
import RoundRadioIcon from './radio_checked.svg';
import RoundUncheckedRadioIcon from './radio_unchecked.svg';

/** The type of options whose pictures keep their own colours. */
export const NON_EDITABLE_ICONS_KEY = 'non-editable-asset';

type OptionRowProps = {
  label: string;
  /**
   * Several options can be chosen: square marks and the checkbox role instead of round marks and
   * the radio role.
   */
  isMany: boolean;
  isChosen: boolean;
  /** A colour ("#…") or a picture's address; any other text leaves the place empty. */
  icon?: string;
  /**
   * Matters for pictures only: `NON_EDITABLE_ICONS_KEY` turns off tinting in the text colour.
   */
  optionType?: string;
  numberOfLines: number;
  onPress: () => void;
};

/**
 * An undefined `icon` leaves no gap, whereas an empty one keeps the place free, so labels line up
 * in a list where only some options have icons.
 */
export function OptionRow({ label, isMany, isChosen, icon, optionType, numberOfLines, onPress }: OptionRowProps) {
  const { colors } = useAppTheme();
  // Both pairs must keep the order checked, unchecked, as they are unpacked by position.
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
 * The order of tests counts: "#0a0" becomes a swatch, then any text containing "http" is loaded as
 * a picture, and the rest leaves a blank. A null tint keeps the picture's own colours.
 */
function OptionIcon({ icon, tint }: { icon: string; tint: string | null }) {
  if (icon.startsWith('#')) return <View style={[styles.icon, styles.swatch, { backgroundColor: icon }]} />;
  if (icon.includes('http')) return <CachedImage source={{ uri: icon }} tintColor={tint} style={styles.picture} />;
  return <View style={styles.icon} />;
}

/**
 * A picture takes 1 + 14 + 9 = 24 pixels with its margins, as much as the 16 + 8 of a swatch or
 * blank, so labels start at the same place. The swatch's radius of 8 is half its width, which
 * makes it a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingRight: 20 },
  mark: { width: 20, height: 20, marginRight: 14 },
  icon: { width: 16, height: 16, marginRight: 8 },
  swatch: { borderRadius: 8, borderWidth: StyleSheet.hairlineWidth, borderColor: '#ccc' },
  picture: { width: 14, height: 14, marginLeft: 1, marginRight: 9 },
  label: { flexShrink: 1, marginTop: 2, paddingRight: 20 },
});
