/*
 * Draws a labelled text field that, depending on `type`, can hide its text, grow with it, step a
 * number or put a country code in front. The text is the caller's `value` or, without one,
 * `ownText`; typing, stepping and clearing all end in `take`, which updates the field's copy and
 * tells the caller. Phone numbers are fitted to the chosen country both when typed and when drawn.
 * Number bounds are enforced at different moments: the upper one while typing, the lower one on
 * leaving the field, and both when stepping.
 */
import {
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { useTranslation } from 'react-i18next';
import {
  Keyboard,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import type { CountryOption } from '@/common/CountryOption';
import { digitsOf, fitBehindCode } from '@/common/phoneNumbers';
import { vibrate } from '@/platform/haptics';
import { CountryCodeButton } from './CountryCodeButton';
import { CountrySelectBottomSheet } from './CountrySelectBottomSheet';
import { EyeHideIcon } from '../icons/EyeHideIcon';
import { EyeIcon } from '../icons/EyeIcon';
import { useTextGrowth } from '../text/useTextGrowth';
import { InputClear } from './InputClear';
import { InputSideButton } from './InputSideButton';
import { hiddenFromScreenReaders } from '../text/hiddenFromScreenReaders';
import { KText } from '../text/KText';
import { SpokenText } from '../text/SpokenText';
import { getBrokenBound, isAtBound, readNumber, stepNumber, type NumberRange } from './numberRange';
import { NumberStepButton } from './NumberStepButton';
import { getReturnKey, type ReturnKeyTarget } from './returnKey';
import type { CountrySelectionHandle } from '../sheets/sheetRefs';
import { SheetTextInput } from './SheetTextInput';
import { useAppTheme } from '../theme/useAppTheme';
import { useBoundToast } from '../notices/useBoundToast';
import { useKInputStyles, type KInputType } from './useKInputStyles';
import { wrongField } from './wrongField';

export type KInputProps = NumberRange &
  ReturnKeyTarget & {
    ref?: Ref<TextInput>;
    type?: KInputType;
    label?: string;
    placeholder?: string;
    defaultValue?: string;
    value?: string;
    /**
     * Gets the text after formatting, not the raw input: digits only for a number, and the fitted
     * form for a phone number with a country.
     */
    onChangeText?: (text: string) => void;
    /** Props of the text input; they override the field's own, except for `style`. */
    inputProps?: TextInputProps;
    inputStyle?: StyleProp<TextStyle>;
    enableClear?: boolean;
    /** Gives a "phone" field a country code, and formats its digits. */
    countryOptions?: CountryOption[];
    /** The country chosen at first; the first one unless given. */
    defaultCountry?: CountryOption;
    onCountrySelect?: (country: CountryOption) => void;
    error?: boolean;
    /**
     * Drawn only while `error` is set. An error without a message still marks the field, with a
     * general text in its place for `wrongField`.
     */
    errorMessage?: string;
    onFocus?: () => void;
    onBlur?: () => void;
    /** For a field inside a sheet, which then makes room for the keyboard. */
    isBottomSheetInput?: boolean;
    leftComponent?: ReactNode;
  };

/** The app's boxed text field, with a label above and an error below. */
export function KInput({
  type = 'primary',
  label,
  placeholder,
  defaultValue = '',
  value,
  onChangeText,
  inputProps,
  inputStyle,
  enableClear = true,
  countryOptions,
  defaultCountry,
  onCountrySelect,
  error,
  errorMessage,
  onFocus,
  onBlur,
  minValue,
  maxValue,
  isBottomSheetInput,
  leftComponent,
  next,
  onSend,
  ref,
}: KInputProps) {
  const { t } = useTranslation();
  const { colors, dark } = useAppTheme();
  const getInputStyle = useKInputStyles();
  const [ownText, setOwnText] = useState(defaultValue);
  const [isFocused, setIsFocused] = useState(false);
  // Only the first `type` counts here; a later change to or from "password" leaves this as it is.
  const [isHidden, setIsHidden] = useState(type === 'password');
  // A default country that is missing or not in the list gives -1, and a missing list gives
  // `undefined`; both end as 0, the first country. This is worked out on the first render only.
  const [countryIndex, setCountryIndex] = useState(() =>
    Math.max(0, countryOptions?.findIndex(({ countryCode }) => countryCode === defaultCountry?.countryCode) ?? 0),
  );
  const [countryCodeWidth, setCountryCodeWidth] = useState(0);
  const input = useRef<TextInput>(null);
  // The field needs the input itself, for `useTextGrowth`, so it keeps its own ref and passes the
  // same input on to the caller's.
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => input.current);
  const countrySheet = useRef<CountrySelectionHandle>(null);
  const errorId = useId();

  const isNumber = type === 'number';
  const isArea = type === 'textarea';
  // For other types this is `undefined` even if options are given, which turns off the formatting,
  // the code button and the sheet together.
  const countries = type === 'phone' ? countryOptions : undefined;
  const country = countries?.[countryIndex];
  // An empty `value` still counts as given, so a caller can clear the field with it.
  const givenText = value ?? ownText;
  // Fitted on each render, so what is shown can differ from what the caller holds until `report`
  // has told it.
  const text = country ? fitBehindCode(country, givenText) : givenText;
  const growth = useTextGrowth(input, text);
  const range = { minValue, maxValue };
  const showBound = useBoundToast(range);
  const isEdited = isFocused && !!text;
  const showsClear = isEdited && enableClear && type !== 'password' && !isArea;
  const showsEye = isEdited && type === 'password';

  // A caller that gives `value` has to pass the new text back, or the field goes on showing the
  // old one.
  const take = (next: string) => {
    setOwnText(next);
    onChangeText?.(next);
  };

  const change = (typed: string) => {
    if (country) return take(fitBehindCode(country, typed));
    if (!isNumber) return take(typed);

    const digits = digitsOf(typed);
    // Only the upper bound can be checked here: on the way to 15, the text is 1 for a moment,
    // which a least value of 10 must not forbid. With a greatest value of 100, a 0 typed behind 50
    // would make 500, so the bound is shown and 50 stays.
    if (maxValue && readNumber(digits) > maxValue) showBound('maxValue');
    else take(digits);
  };

  // When the country becomes known or changes, the number is formatted anew, and the caller gets it again.
  const report = useEffectEvent(() => {
    if (text !== givenText) onChangeText?.(text);
  });
  // Runs after mounting as well, so a starting number that the mask alters is reported right away.
  // Typing needs no run, since `change` has already fitted that text.
  useEffect(() => report(), [country?.mask]);

  // A result outside the range is not taken: the phone vibrates, the broken bound is shown and the
  // text stays.
  const step = (by: 1 | -1) => {
    const next = stepNumber(text, by, range);
    const broken = getBrokenBound(next, range);
    if (!broken) return take(`${next}`);
    vibrate(300);
    showBound(broken);
  };

  const focus = () => {
    setIsFocused(true);
    onFocus?.();
  };

  const blur = () => {
    setIsFocused(false);
    // With a least value of 10, a 7 becomes 10 on leaving the field, and so does an empty text,
    // which `Number` reads as 0. The caller gets the corrected text before its `onBlur`.
    if (minValue && Number(text) < minValue) {
      showBound('minValue');
      take(`${minValue}`);
    }
    onBlur?.();
  };

  const openCountries = () => {
    Keyboard.dismiss();
    countrySheet.current?.open({
      countryList: countryOptions ?? [],
      selectedCountry: countryIndex,
      onCountrySelect: (index) => {
        // Picking the same country again must not touch the number.
        if (index === countryIndex) return;
        setCountryIndex(index);
        // Without `onCountrySelect`, the number stays and is fitted to the new country. With it,
        // the field's own text is emptied, while a given `value` remains the caller's to change.
        if (!onCountrySelect || !countryOptions) return;
        onCountrySelect(countryOptions[index]);
        setOwnText('');
      },
    });
  };

  // `isBottomSheetInput` should stay the same while the field is mounted: another component here
  // makes React mount a new input, which loses the focus.
  const Input = isBottomSheetInput ? SheetTextInput : TextInput;

  // A handler in `inputProps` replaces the one given here. With its own `onFocus`, for example,
  // the field no longer learns that it is focused, and the clear and eye buttons stay away.
  return (
    <>
      <View style={styles.column}>
        {!!label && (
          <KText
            {...hiddenFromScreenReaders}
            style={[styles.label, { color: isFocused ? colors.text100 : colors.text300 }]}
          >
            {label}
          </KText>
        )}
        <View style={styles.field}>
          {leftComponent && <View style={styles.left}>{leftComponent}</View>}
          {isNumber && <NumberStepButton by={-1} isDisabled={isAtBound(text, -1, range)} onPress={() => step(-1)} />}
          <Input
            ref={input}
            accessibilityLabel={label ?? placeholder}
            value={text}
            onChangeText={change}
            onFocus={focus}
            onBlur={blur}
            placeholder={placeholder}
            placeholderTextColor={colors.textDisabled}
            cursorColor={colors.controlBrand100}
            selectionColor={colors.controlBrand100}
            keyboardAppearance={dark ? 'dark' : 'light'}
            keyboardType={keyboards[type]}
            autoCapitalize="none"
            multiline={isArea}
            numberOfLines={isArea ? 4 : 1}
            secureTextEntry={isHidden}
            {...(type === 'password' && { autoCorrect: false, spellCheck: false })}
            {...(!isArea && getReturnKey({ next, onSend }))}
            {...(error && wrongField(errorMessage || t('needs_correcting'), errorMessage && errorId))}
            {...inputProps}
            style={[
              getInputStyle({ type, isFocused, error, inputStyle, countryCodeWidth: countries && countryCodeWidth }),
              isArea && [styles.area, growth],
              (showsClear || showsEye) && { paddingRight: 40 },
            ]}
          />
          {isNumber && <NumberStepButton by={1} isDisabled={isAtBound(text, 1, range)} onPress={() => step(1)} />}
          {showsClear && (
            <InputSideButton
              accessibilityLabel={t('clear')}
              right={isNumber ? BESIDE_PLUS : undefined}
              onPress={() => take('')}
            >
              <InputClear />
            </InputSideButton>
          )}
          {showsEye && (
            <InputSideButton
              accessibilityRole="switch"
              aria-checked={!isHidden}
              accessibilityLabel={t('password')}
              onPress={() => setIsHidden(!isHidden)}
            >
              {isHidden ? <EyeIcon /> : <EyeHideIcon />}
            </InputSideButton>
          )}
          {countries && (
            <CountryCodeButton country={country} onPress={openCountries} onWidthChange={setCountryCodeWidth} />
          )}
        </View>
        {error && !!errorMessage && (
          <SpokenText id={errorId} type="p-xs" style={[styles.error, { color: colors.textError }]}>
            {errorMessage}
          </SpokenText>
        )}
      </View>
      {countries && <CountrySelectBottomSheet ref={countrySheet} />}
    </>
  );
}

/**
 * In pixels from the right end. The plus button begins 15 from there, so the clear button has to
 * stand further in.
 */
const BESIDE_PLUS = 50;

/**
 * Looked up by `type`, so a new input type needs an entry here as well.
 */
const keyboards = {
  primary: 'default',
  password: 'default',
  textarea: 'default',
  number: 'number-pad',
  phone: 'phone-pad',
} as const;

const styles = StyleSheet.create({
  column: { width: '100%' },
  label: { fontSize: 12, lineHeight: 18, fontWeight: '600', fontFamily: 'Kelvo-Regular', marginBottom: 8 },
  field: { width: '100%' },
  area: { minHeight: 84, paddingVertical: 12, textAlignVertical: 'top' },
  left: { position: 'absolute', left: 15, top: 20, zIndex: 1 },
  error: { marginTop: 8 },
});
