import { Text, type ColorValue, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import type { Theme } from '../theme/theme';
import { useAppTheme } from '../theme/useAppTheme';
import { getEmptyHeight } from './getEmptyHeight';
import { joinWords } from './joinWords';
import { getTextWrapperFont } from './getTextWrapperFont';

export type TextWrapperColor = keyof ReturnType<typeof namedColors>;

export type TextWrapperProps = TextProps & {
  color?: TextWrapperColor;
  /** Shows only when `color` is not given and `style` sets no colour. */
  forceColor?: ColorValue;
};

/** The older text component: its colours have names, and its line height follows the font size. */
export function TextWrapper({ color, forceColor, style, children, ...props }: TextWrapperProps) {
  const { colors } = useAppTheme();
  const named = color && namedColors(colors)[color];

  return (
    <Text
      {...props}
      style={[
        forceColor !== undefined && { color: forceColor },
        style,
        getFittingFont(style),
        named !== undefined && { color: named },
        getEmptyHeight(children),
      ]}
    >
      {joinWords(children)}
    </Text>
  );
}

const namedColors = (colors: Theme['colors']) => ({
  text: colors.text100,
  light: colors.text200,
  info: colors.text200,
  veryLight: colors.text300,
  veryVeryLight: colors.text400,
  disabled: colors.textDisabled,
  action: colors.textBrand,
  ghostButton: colors.textBrand,
  premium: colors.textBrand,
  secondary: colors.textBrand,
  error: colors.textError,
  button: colors.textButton,
  white: '#fff',
  black: '#000',
  green: '#16D663',
  red: '#c00',
});

/** The font, and a line height to fit the size. Both follow only a single style object, not a list of styles. */
function getFittingFont(style: StyleProp<TextStyle>): TextStyle {
  const { fontWeight, fontSize, lineHeight } = isRecord(style) ? style : {};
  return {
    fontFamily: getTextWrapperFont(fontWeight),
    ...(fontSize && !lineHeight && { lineHeight: fontSize * 1.4 }),
  };
}

const isRecord = (style: StyleProp<TextStyle>): style is TextStyle =>
  typeof style === 'object' && style !== null && !Array.isArray(style);
