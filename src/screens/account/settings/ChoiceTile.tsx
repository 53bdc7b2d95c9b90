/*
 * Draws a few choices as a row of radio tiles, with `ChoiceTiles` as the group and a `ChoiceTile`
 * for each option. Neither keeps the selection: the parent sets `isSelected` and has to move it
 * after `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { useFrameSize } from '@/ui/useFrameSize';

/** From this width on, the longest word fits at the full font size. */
const WIDE_ENOUGH = 350;

type ChoiceTileProps = { title: string; isSelected: boolean; onPress: () => void; children: ReactNode };

/** One of a few choices, side by side. */
export function ChoiceTile({ title, isSelected, onPress, children }: ChoiceTileProps) {
  const styles = useStyles(makeStyles);
  // At a width of 349 the title is set in `p-xs`, at 350 in `p-lg`.
  const { width } = useFrameSize();

  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={title}
      aria-checked={isSelected}
      style={styles.place}
      onPress={onPress}
    >
      <View style={[styles.tile, isSelected && styles.selected]}>
        {children}
        <KText type={width < WIDE_ENOUGH ? 'p-xs' : 'p-lg'} style={styles.title}>
          {title}
        </KText>
      </View>
    </TouchableOpacity>
  );
}

export const ChoiceTiles = ({ children }: { children: ReactNode }) => (
  <View accessibilityRole="radiogroup" style={{ flexDirection: 'row', gap: 8, marginTop: 30, marginBottom: 23 }}>
    {children}
  </View>
);

/**
 * `flex: 1` gives the tiles equal widths: three of them in 316, with two gaps of 8, are 100 wide
 * each. The border is 2 wide in both states and merely takes the background's colour when not
 * selected, so a choice shifts nothing.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    place: { flex: 1 },
    tile: {
      flexGrow: 1,
      minHeight: 120,
      paddingVertical: 10,
      borderRadius: 16,
      borderWidth: 2,
      borderColor: colors.bgSecondary,
      backgroundColor: colors.bgSecondary,
      opacity: 0.5,
      alignItems: 'center',
      justifyContent: 'center',
    },
    selected: { borderColor: colors.borderFocused, backgroundColor: colors.bgPrimary, opacity: 1 },
    title: { color: colors.text100, textAlign: 'center', marginTop: 8 },
  });
