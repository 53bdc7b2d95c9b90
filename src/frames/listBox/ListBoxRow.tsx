/*
 * Draws one option of a list as a radio button: a line with picture, label and check mark, then
 * optional price and further text. It keeps no state; the parent decides whether the row is chosen
 * and what a tap does. Extra content goes below the button, inside the same bordered row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Check from '@/img/check.svg';
import { CAction } from '@/ui/buttons/CAction';
import { MenuIconComponent } from '@/ui/rows/MenuIconComponent';
import { OptionIcon } from '@/ui/rows/OptionIcon';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ListBoxRowProps = {
  label: string;
  /** Without a colour or an address the space stays empty, so that all labels are aligned. */
  icon?: { color?: string };
  /**
   * Used only when there is no `icon`. Without either, the label starts at the left edge.
   */
  image?: { address?: string };
  price?: string;
  info?: string;
  isChosen: boolean;
  /**
   * Adds the same side padding to the button and to the content below it, so that both stay
   * aligned.
   */
  isInset: boolean;
  /**
   * Drops the bottom border, which otherwise separates the row from the next one.
   */
  isLast: boolean;
  onPress: () => void;
  /** Content below the row's button, such as fields. */
  children?: ReactNode;
};

/**
 * The children are outside the pressable part, so a tap on a field among them doesn't select the
 * row again.
 */
export function ListBoxRow({
  label,
  icon,
  image,
  price,
  info,
  isChosen,
  isInset,
  isLast,
  onPress,
  children,
}: ListBoxRowProps) {
  const { colors } = useAppTheme();

  // The check mark's box is there even when empty, so choosing a row doesn't change the label's
  // width or line breaks. `!!` turns an empty price or text into false, because React Native
  // accepts no bare string outside a text component.
  return (
    <View style={[styles.row, { borderColor: colors.border100 }, isLast && styles.last]}>
      <CAction
        accessibilityRole="radio"
        aria-checked={isChosen}
        onPress={onPress}
        style={[styles.press, isInset && styles.inset]}
      >
        <View style={styles.line}>
          {icon ? (
            <OptionIcon icon={icon.color} />
          ) : (
            image && (image.address ? <MenuIconComponent img={image.address} /> : <OptionIcon />)
          )}
          <TextWrapper color={isChosen ? 'action' : 'text'} style={styles.label}>
            {label}
          </TextWrapper>
          <View style={styles.check}>{isChosen && <Check color={colors.textBrand} />}</View>
        </View>
        {!!price && (
          <TextWrapper color="text" style={styles.price}>
            {price}
          </TextWrapper>
        )}
        {!!info && (
          <TextWrapper color="veryLight" style={styles.info}>
            {info}
          </TextWrapper>
        )}
      </CAction>
      {children && <View style={[styles.below, isInset && styles.inset]}>{children}</View>}
    </View>
  );
}

/**
 * The content below moves up by 4 into the button's bottom padding of 16, which leaves a gap of
 * 12.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, borderBottomWidth: 1 },
  last: { borderBottomWidth: 0 },
  press: { paddingVertical: 16 },
  inset: { paddingHorizontal: 6 },
  line: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, fontSize: 17 },
  check: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  price: { fontSize: 15, fontWeight: '800', marginTop: 6, paddingRight: 20 },
  info: { fontSize: 15, marginTop: 6, paddingRight: 20 },
  below: { marginTop: -4, paddingBottom: 16 },
});
