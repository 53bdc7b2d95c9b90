/*
 * Draws a text field that keeps its own copy of the text, so typing shows even if the parent
 * doesn't pass it back. Typed text goes through the mask into that copy and on to `onChangeText`,
 * and a changed `value` from the parent overwrites it. Focus and text together decide whether the
 * label is raised, and a shared value animates that move. Props that the field doesn't take out go
 * to the text input last, so they win over those set here.
 */
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Platform,
  Pressable,
  StyleSheet,
  TextInput,
  View,
  type ColorValue,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { HintIconComponent } from '../tooltips/HintIconComponent';
import { useAppTheme } from '../theme/useAppTheme';
import { getReturnKey, type ReturnKeyTarget } from './returnKey';
import { hiddenFromScreenReaders } from '../text/hiddenFromScreenReaders';
import { useTextGrowth } from '../text/useTextGrowth';
import { useTextLineCount } from '../text/useTextLineCount';
import { wrongField } from './wrongField';

/** Other props go to the text input and replace the field's own, even `style`, `onFocus` and `onBlur`. */
export type TextFieldProps = TextInputProps &
  ReturnKeyTarget & {
    ref?: Ref<TextInput>;
    label?: string;
    error?: boolean;
    hint?: string;
    noBorder?: boolean;
    /**
     * Styles the outer box, while `style` goes to the input.
     */
    containerStyle?: StyleProp<ViewStyle>;
    placeholderColor?: ColorValue;
    maxHeight?: number;
    /** Corrects the typed text before it shows. */
    mask?: (typed: string) => string;
  };

/** An underlined field. Its label is inside, and moves up when the field has the focus or a text. */
export function TextField({
  label,
  value = '',
  onChangeText,
  error,
  hint,
  noBorder,
  containerStyle,
  placeholderColor,
  maxHeight,
  mask,
  next,
  onSend,
  ref,
  ...props
}: TextFieldProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const input = useRef<TextInput>(null);
  // The field needs its own ref for focus and growth, so the caller's ref is handed the same
  // input.
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => input.current);
  const [text, setText] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  const [isFocused, setIsFocused] = useState(false);
  // These stay in `props`, so the input still gets them through the spread.
  const { placeholder, multiline, style } = props;
  const growth = useTextGrowth(input, text);
  const { lineCount, measure } = useTextLineCount(placeholder, [styles.input, style]);

  // Runs during the render, so React renders again before the old text can show; saving
  // `lastValue` ends the loop. The comparison isn't with the text, so a parent that keeps its
  // value leaves the typed text alone.
  if (value !== lastValue) {
    setLastValue(value);
    setText(value);
  }

  // With a mask that drops all but digits, "12a" both shows and is reported as "12".
  const change = (typed: string) => {
    const taken = mask ? mask(typed) : typed;
    setText(taken);
    onChangeText?.(taken);
  };

  const isRaised = isFocused || !!text;
  // Starts at its final place, so a field that opens with a text doesn't animate its label.
  const raise = useSharedValue(isRaised ? 1 : 0);
  const raisedTop = multiline ? 4 : 5;
  // Halfway, at 0.5, a single-line label has a top of 8.5 and a font size of 14.
  const labelStyle = useAnimatedStyle(() => ({
    top: interpolate(raise.get(), [0, 1], [12, raisedTop]),
    fontSize: interpolate(raise.get(), [0, 1], [16, 12]),
  }));

  useEffect(() => raise.set(withTiming(isRaised ? 1 : 0, { duration: 200 })), [raise, isRaised]);

  // At rest both label and placeholder show, so the input moves down by 10 and doesn't scroll.
  const showsPlaceholderUnderLabel = !!placeholder && !!label && !isRaised;
  // On Android, a placeholder of several lines doesn't make the field taller.
  const needsHeight = Platform.OS === 'android' && !!placeholder && !isFocused && multiline && lineCount > 1;

  // A placeholder of two lines needs a height of 2 * 22 + 20 = 64. In a multiline field `next` and
  // `onSend` do nothing, as `getReturnKey` is skipped.
  return (
    <View style={[styles.container, containerStyle]}>
      {Platform.OS === 'android' && measure}
      <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()}>
        {!!label && (
          <Animated.Text
            {...hiddenFromScreenReaders}
            style={[
              styles.label,
              !!hint && styles.besideHint,
              // Keeps long texts from scrolling beneath the label.
              multiline && { marginBottom: raisedTop },
              { color: error ? colors.textError : colors.text200 },
              labelStyle,
            ]}
          >
            {label}
          </Animated.Text>
        )}
        <TextInput
          ref={input}
          accessibilityLabel={label || placeholder}
          value={text}
          onChangeText={change}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholderTextColor={placeholderColor ?? colors.text200}
          scrollEnabled={!showsPlaceholderUnderLabel}
          style={[
            styles.input,
            multiline && growth,
            { color: colors.text100, borderBottomWidth: noBorder ? 0 : 1, maxHeight },
            showsPlaceholderUnderLabel && styles.underLabel,
            needsHeight && { minHeight: lineCount * 22 + 20 },
          ]}
          {...(!multiline && getReturnKey({ next, onSend }))}
          {...(error && wrongField(t('needs_correcting')))}
          {...props}
        />
      </Pressable>
      {!!hint && (
        <View style={styles.hint}>
          <HintIconComponent hint={hint} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%' },
  label: { fontFamily: 'Kelvo-Regular' },
  besideHint: { paddingRight: 32 },
  input: {
    paddingVertical: 8,
    borderColor: 'rgba(204,204,204, 0.5)',
    fontFamily: 'Kelvo-Regular',
    fontSize: 16,
    textAlignVertical: 'top',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  underLabel: { marginTop: 10 },
  hint: { position: 'absolute', right: 0, top: 10 },
});
