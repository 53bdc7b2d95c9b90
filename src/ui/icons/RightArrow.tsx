/*
 * Draws an arrow to the right or down in a box as wide as the arrow, which doesn't grow or shrink
 * in a row.
 */
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import ArrowDown from '@/img/arrow_down.svg';
import ArrowRight from '@/img/arrow_right.svg';
import { useAppTheme } from '../theme/useAppTheme';

type RightArrowProps = {
  size?: keyof typeof sizes;
  type?: 'right' | 'down';
  /**
   * Zero counts as not given: the box keeps its own margin of 10, or 0 for `inline`.
   */
  marginLeft?: number;
  tintColor?: ColorValue;
  arrowStyle?: StyleProp<ViewStyle>;
};

export function RightArrow({ size = 'large', type, marginLeft, tintColor, arrowStyle }: RightArrowProps) {
  const { colors } = useAppTheme();
  const Arrow = type === 'down' ? ArrowDown : ArrowRight;
  // A size that isn't in the table, possible only past the type check, gives 20.
  const side = sizes[size] ?? sizes.large;

  return (
    <View style={[styles.box, size === 'inline' && styles.inline, { width: side }, !!marginLeft && { marginLeft }]}>
      <Arrow width={side} height={side} color={tintColor ?? colors.text100} style={arrowStyle} />
    </View>
  );
}

const sizes = { tiny: 12, inline: 14, small: 16, '20': 20, large: 20, '24': 24, '32': 32 };

const styles = StyleSheet.create({
  box: { flexGrow: 0, flexShrink: 0, alignSelf: 'center', marginLeft: 10 },
  inline: { marginLeft: 0, marginTop: 5 },
});
