/*
 * Draws a field with the current choice and, while open, a floating list of options. A press
 * closes the keyboard, measures where the field stands and toggles the list after a short delay;
 * the measurement decides whether the list goes above or below. Once the options have a height, a
 * surrounding sheet is scrolled if they don't fit. Choosing closes the list at once and reports
 * the option. The open state also drives the chevron and `onDropdownChange`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Keyboard,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedRef, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Floating } from '../floating/Floating';
import { DropDownChevronIcon } from '../icons/DropDownChevronIcon';
import { sheetScrollRef } from '../sheets/sheetScrollRef';
import { hiddenFromScreenReaders } from '../text/hiddenFromScreenReaders';
import { KText } from '../text/KText';
import type { Theme } from '../theme/theme';
import { useAppTheme } from '../theme/useAppTheme';
import { useFrameSize } from '../useFrameSize';
import { useStyles } from '../theme/useStyles';

type KDropdownProps = {
  options: string[];
  /** The index of the chosen option; without it, the field keeps the choice itself. */
  value?: number;
  /**
   * Also called when the option pressed is the one already chosen.
   */
  onSelect?: (option: string, index: number) => void;
  /** Shown in place of the choice. */
  displayText?: string;
  placeholder?: string;
  label?: string;
  /** The field's name for screen readers if its label is drawn elsewhere. */
  accessibilityLabel?: string;
  hint?: string;
  /** The field only reports presses; the caller opens something of its own. */
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onDropdownPress?: () => void;
  /**
   * Called once after mounting too, with `false`, and then on each change.
   */
  onDropdownChange?: (isOpen: boolean) => void;
};

/**
 * In milliseconds. The measurement started by the same press answers through a callback, and this
 * wait gives it time to set the side before the list appears.
 */
const OPENING_DELAY = 200;
/**
 * In pixels, between the lower edges of the field and the window. In a window 800 high, a field at
 * 620 with a height of 56 leaves 124, so its list opens upward.
 */
const LEAST_SPACE_BELOW = 150;
/** In pixels: the space above and below the open list, taken together. */
const MARGIN = 12;

/** A field for a choice out of a few: its list opens beside it, and stays until something is chosen. */
export function KDropdown({
  options,
  value,
  onSelect,
  displayText,
  placeholder,
  label,
  accessibilityLabel = label,
  hint,
  isDisabled,
  style,
  textStyle,
  onDropdownPress,
  onDropdownChange,
}: KDropdownProps) {
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const { height: windowHeight } = useFrameSize();
  const { bottom } = useSafeAreaInsets();
  const field = useAnimatedRef<View>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [tapped, setTapped] = useState(0);
  // `tapped` counts only while no `value` is given. It starts at 0, so the first option is the
  // chosen one until another is pressed.
  const selected = value ?? tapped;
  const [isOpen, setIsOpen] = useState(false);
  const [opensUpward, setOpensUpward] = useState(false);
  // 0 is closed and 1 is open, which turns the chevron by half a circle.
  const turn = useSharedValue(0);
  const chevronStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get() * 180}deg` }] }));

  // Without this, a timer still running at unmount would fire for a field that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  // As an effect event, this reads the newest callback without being a dependency. A caller that
  // passes a new function on each render therefore gets no extra reports.
  const report = useEffectEvent(() => onDropdownChange?.(isOpen));
  useEffect(() => {
    turn.set(withTiming(isOpen ? 1 : 0, { duration: 200 }));
    report();
  }, [turn, isOpen]);

  // With `isDisabled`, a press still closes the keyboard and reaches `onDropdownPress`, but stops
  // before the list is involved.
  const press = () => {
    Keyboard.dismiss();
    onDropdownPress?.();
    if (isDisabled) return;

    // Measured on each press, because scrolling may have moved the field since the last one.
    field.current?.measureInWindow((_x, top, _width, height) =>
      setOpensUpward(windowHeight - top - height < LEAST_SPACE_BELOW),
    );
    // A second press within the delay restarts the wait. Both presses still see the same `isOpen`,
    // so a quick double tap opens the list once instead of opening and closing it.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsOpen(!isOpen), OPENING_DELAY);
  };

  /** In a sheet, scrolls on when the open list doesn't fit below the field. */
  const makeRoom = (listHeight: number) => {
    const sheet = sheetScrollRef.current;
    if (opensUpward || !sheet) return;
    field.current?.measureInWindow((_x, top, _width, height) => {
      // A field at 500 with a height of 56, a list of 250 and the margin end at 818. In a window
      // 800 high with a bottom inset of 34, 766 is the limit, so the sheet scrolls on by 52. A
      // result of 0 or less leaves it where it is.
      const missing = top + height + listHeight + MARGIN - (windowHeight - bottom);
      if (missing > 0) sheet.scrollTo({ y: sheet.scrollPosition + missing, animated: true });
    });
  };

  // `tapped` is set even when the caller gives a `value`, but doesn't show then: the choice
  // changes only once the caller passes the new index.
  const choose = (index: number) => {
    setTapped(index);
    setIsOpen(false);
    onSelect?.(options[index], index);
  };

  // With `||`, an empty string counts as missing. A placeholder stays in place of the choice until
  // the caller passes a `displayText` or drops it.
  const text = displayText || placeholder || options[selected];
  const isPlaceholder = !displayText && !!placeholder;

  return (
    <View>
      {!!label && (
        <KText {...hiddenFromScreenReaders} type="h-sm" style={styles.label}>
          {label}
        </KText>
      )}
      <TouchableOpacity
        ref={field}
        accessibilityRole="combobox"
        accessibilityLabel={[accessibilityLabel, text].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        onPress={press}
        style={[styles.field, style]}
      >
        <KText
          type="p-md"
          numberOfLines={1}
          style={[styles.text, textStyle, isPlaceholder && { color: colors.textDisabled }]}
        >
          {text}
        </KText>
        <Animated.View style={chevronStyle}>
          <DropDownChevronIcon color={colors.text400} />
        </Animated.View>
      </TouchableOpacity>
      {isOpen && (
        <Floating anchor={field} isAbove={opensUpward}>
          <View accessibilityRole="radiogroup" accessibilityLabel={accessibilityLabel} style={styles.list}>
            <ScrollView
              bounces={false}
              keyboardShouldPersistTaps="always"
              contentContainerStyle={styles.options}
              onContentSizeChange={(_width, height) => makeRoom(height)}
            >
              {options.map((option, index) => (
                <TouchableOpacity
                  key={index}
                  accessibilityRole="radio"
                  aria-checked={index === selected}
                  hitSlop={8}
                  onPress={() => choose(index)}
                  style={styles.option}
                >
                  <View
                    style={[styles.dot, { backgroundColor: index === selected ? colors.textBrand : colors.border100 }]}
                  />
                  <KText type="p-md" style={styles.optionText}>
                    {option}
                  </KText>
                </TouchableOpacity>
              ))}
            </ScrollView>
          </View>
        </Floating>
      )}
      {!!hint && (
        <KText type="p-sm" style={styles.hint}>
          {hint}
        </KText>
      )}
    </View>
  );
}

const makeStyles = ({ colors, dark }: Theme) =>
  StyleSheet.create({
    label: { color: colors.text200, marginBottom: 8 },
    hint: { color: colors.text300, marginTop: 8 },
    field: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'center',
      minHeight: 56,
      paddingVertical: 10,
      paddingLeft: 16,
      paddingRight: 12,
      borderRadius: 10,
      backgroundColor: colors.bgPrimary,
    },
    text: { flexShrink: 1, color: colors.text100 },
    list: {
      flexShrink: 1,
      borderRadius: 12,
      // In the dark theme the shadow is invisible.
      borderWidth: dark ? 1 : 0,
      borderColor: colors.border100,
      backgroundColor: colors.bgPrimary,
      shadowColor: '#000',
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.22,
      shadowRadius: 2.22,
      elevation: 3,
    },
    options: { gap: 16, padding: 16 },
    option: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    dot: { width: 12, height: 12, borderRadius: 6 },
    optionText: { flexShrink: 1, color: colors.text100 },
  });
