/*
 * Shows a one-time code in separate cells, while a single transparent `TextInput` holds the focus
 * and receives the text. Typed, auto-filled and pasted text goes through `change`, which has
 * `validateOtpCode` process it, passes the result up and gives up the focus once the code is full.
 * The parent owns `value`; the row width, the focus flag and the focus timer live here.
 */
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { digitsOf, validateOtpCode } from '@/common/phoneNumbers';
import { readCopiedText } from '@/platform/clipboard';
import { keepFocus } from '@/platform/keepFocus';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { Unrecorded } from '@/ui/text/Unrecorded';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useKInputStyles } from '@/ui/fields/useKInputStyles';
import { wrongField } from '@/ui/fields/wrongField';
import { CodeCursor } from './CodeCursor';

/**
 * `CodeStep` and `NextCodeButton` compare with this length too, so that sending the code and
 * hiding the button agree with the number of cells.
 */
export const CODE_LENGTH = 6;

type CodeFieldProps = {
  value: string;
  /** Gets digits alone, however the code was pasted. */
  onChange: (code: string) => void;
  isWrong?: boolean;
  onFocus?: () => void;
};

/** Six cells over one invisible input, which the phone fills from a message by itself. */
export function CodeField({ value, onChange, isWrong, onFocus }: CodeFieldProps) {
  const { t } = useTranslation();
  const { colors, dark } = useAppTheme();
  const getCellStyle = useKInputStyles();
  const input = useRef<TextInput>(null);
  const [width, setWidth] = useState(0);
  const [isFocused, setIsFocused] = useState(false);
  const isFull = value.length === CODE_LENGTH;
  const focusTimer = useRef<ReturnType<typeof setInterval>>(undefined);
  // May run before a timer exists or more than once: `clearInterval` ignores an undefined or
  // finished timer.
  const stopFocusing = () => clearInterval(focusTimer.current);

  useWhenFocused(() => {
    // Tries repeatedly: a field can't get the focus while its screen slides in or a sheet above it closes.
    focusTimer.current = setInterval(() => input.current?.focus(), 100);
    // Gives up after two seconds, about twenty tries, if the input never gets the focus.
    const end = setTimeout(stopFocusing, 2000);
    return () => {
      clearTimeout(end);
      stopFocusing();
    };
  });

  const change = (text: string) => {
    const code = validateOtpCode(text, CODE_LENGTH);
    onChange(code);
    if (code.length === CODE_LENGTH) input.current?.blur();
  };

  const cutBackTo = (index: number) => {
    // Drops the pressed digit and those after it: with `1234`, a press on index 1 leaves `1`, and
    // the next digit goes into the pressed cell. A press on a cell that is still empty only
    // focuses the input.
    if (index < value.length) onChange(value.slice(0, index));
    input.current?.focus();
  };

  // For a long press on a cell: the cells cover the input, so that its own paste menu is out of reach.
  const paste = async () => {
    const copied = await readCopiedText();
    // Copied text without digits is ignored, so that what was typed so far stays. Otherwise the
    // copied text replaces the whole code.
    if (digitsOf(copied)) change(copied);
  };

  // The selection is pinned to the end of the value, so typing and deleting act on the last digit,
  // wherever the caret would have been.
  return (
    <Unrecorded>
      <View style={styles.row} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <TextInput
          ref={input}
          value={value}
          onChangeText={change}
          onFocus={() => {
            // Ends the retries at the first success; otherwise they could bring back a keyboard
            // that was dismissed within the two seconds.
            stopFocusing();
            setIsFocused(true);
            onFocus?.();
          }}
          onBlur={() => setIsFocused(false)}
          accessibilityLabel={t('verification_code')}
          keyboardType="number-pad"
          keyboardAppearance={dark ? 'dark' : 'light'}
          textContentType="oneTimeCode"
          autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
          {...(isWrong && wrongField(t('incorrect_code')))}
          selection={{ start: value.length, end: value.length }}
          caretHidden
          style={styles.input}
        />
        {Array.from({ length: CODE_LENGTH }, (_, index) => {
          // With 2 digits typed, the third cell (index 2) is current. At 6 digits the index would
          // be 6, which no cell has, so `Math.min` keeps it at 5.
          const isCurrent = isFocused && index === Math.min(value.length, CODE_LENGTH - 1);
          // A row 352 wide gives cells 50 wide and at least 50.7 high. The remaining 52 become the
          // five gaps between the cells, about 10.4 each.
          return (
            <Pressable
              {...keepFocus}
              key={index}
              accessible={false}
              onPress={() => cutBackTo(index)}
              onLongPress={paste}
              style={getCellStyle({
                isFocused: isCurrent,
                error: isWrong,
                inputStyle: [styles.cell, { width: (width - 52) / CODE_LENGTH, minHeight: (width - 48) / CODE_LENGTH }],
              })}
            >
              {index < value.length ? (
                <Text style={[styles.digit, { color: isFull ? colors.textDisabled : colors.text100 }]}>
                  {value[index]}
                </Text>
              ) : (
                isCurrent && <CodeCursor />
              )}
            </Pressable>
          );
        })}
      </View>
    </Unrecorded>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  input: { ...StyleSheet.absoluteFill, opacity: 0 },
  cell: { paddingLeft: 0, paddingRight: 0, paddingVertical: 0, alignItems: 'center' },
  digit: { fontFamily: 'Kelvo-Medium', fontSize: 20 },
});
