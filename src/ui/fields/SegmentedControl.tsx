/*
 * Draws a row of equally wide segments with an indicator behind the selected one. The widths are
 * calculated from the app's frame instead of being measured, so the indicator's position is known
 * without waiting for a layout. The control keeps no selection: a press only reports its index,
 * and the indicator moves once the caller passes a new `selectedIndex`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type ColorValue } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { KText, type KTextType } from '../text/KText';
import { useAppTheme } from '../theme/useAppTheme';
import { useFrameSize } from '../useFrameSize';

type SegmentedControlProps = {
  /** A `drawing` replaces the title, which only screen readers get then. */
  options: { title: string; icon?: ReactNode; drawing?: ReactNode }[];
  selectedIndex: number;
  onOptionPress?: (index: number) => void;
  backgroundColor?: ColorValue;
  selectedBackgroundColor?: ColorValue;
  optionTextColor?: ColorValue;
  selectedTextColor?: ColorValue;
  /** In pixels: the space before the first and after the last segment, taken together. */
  indicatorPadding?: number;
  /** The least height; the control grows if a title needs more than one line. */
  containerHeight?: number;
  containerBorderRadius?: number;
  indicatorBorderRadius?: number;
  /** In pixels: how much narrower than the app's frame the control is. */
  widthDiff?: number;
  optionTextType?: KTextType;
};

/** Equal segments, one of them selected. The indicator slides when the caller changes `selectedIndex`. */
export function SegmentedControl({
  options,
  selectedIndex,
  onOptionPress,
  backgroundColor,
  selectedBackgroundColor,
  optionTextColor,
  selectedTextColor,
  indicatorPadding = 8,
  containerHeight = 44,
  containerBorderRadius = 8,
  indicatorBorderRadius = 8,
  widthDiff = 40,
  optionTextType = 'h-xs',
}: SegmentedControlProps) {
  const { colors } = useAppTheme();
  // Taken from the frame, not from the parent, so `widthDiff` has to cover the space around the
  // control: a frame of 390 less the default 40 gives 350.
  const width = useFrameSize().width - widthDiff;
  // With a width of 350, a padding of 8 and three options, each segment is 114 wide. There has to
  // be at least one option to divide by.
  const segmentWidth = (width - indicatorPadding) / options.length;
  // Half of the padding lies before the first segment: with segments of 114, index 1 puts the
  // indicator at 114 + 4 = 118. The segments are centred in the control, which leaves the same 4
  // before them.
  const left = segmentWidth * selectedIndex + indicatorPadding / 2;
  const indicatorStyle = useAnimatedStyle(() => ({ left: withTiming(left) }));

  // The indicator comes before the segments, so that it is painted beneath their titles.
  return (
    <View
      accessibilityRole="tablist"
      style={[
        styles.control,
        {
          width,
          minHeight: containerHeight,
          borderRadius: containerBorderRadius,
          backgroundColor: backgroundColor ?? colors.bgPrimary,
        },
      ]}
    >
      <Animated.View
        style={[
          styles.indicator,
          {
            width: segmentWidth,
            borderRadius: indicatorBorderRadius,
            backgroundColor: selectedBackgroundColor ?? colors.text100,
          },
          indicatorStyle,
        ]}
      />
      {options.map(({ title, icon, drawing }, index) => {
        const isSelected = index === selectedIndex;
        // By default, the selected title has the control's background colour, on an indicator in
        // the colour of the other titles. A caller that changes one of these colours should check
        // the one it is seen against.
        const color = isSelected ? (selectedTextColor ?? colors.bgPrimary) : (optionTextColor ?? colors.text100);
        // The title is the key, so titles must differ, even where a drawing replaces them.
        return (
          <TouchableOpacity
            key={title}
            accessibilityRole="tab"
            accessibilityLabel={title}
            aria-selected={isSelected}
            onPress={() => onOptionPress?.(index)}
            style={[styles.segment, { width: segmentWidth }]}
          >
            {icon && <View aria-hidden>{icon}</View>}
            {drawing ? (
              <View aria-hidden style={styles.drawing}>
                {drawing}
              </View>
            ) : (
              <KText type={optionTextType} style={[styles.title, { color }]}>
                {title}
              </KText>
            )}
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Fixed to the top and bottom instead of having a height, the indicator grows with the control
 * when a title wraps.
 */
const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignSelf: 'center', justifyContent: 'center' },
  indicator: {
    position: 'absolute',
    top: 4,
    bottom: 4,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.06,
    shadowRadius: 6,
  },
  segment: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 4,
  },
  drawing: { flexDirection: 'row', flexShrink: 1, alignSelf: 'stretch', alignItems: 'center' },
  title: { flexShrink: 1, textAlign: 'center' },
});
