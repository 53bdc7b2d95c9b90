/*
 * Sets out the text styles and colours, then the two components that find markup or links within a
 * text. The style samples mix Armenian, Cyrillic and currency signs, so a font that lacks some
 * glyphs shows at each size.
 */
import { View } from 'react-native';
import { HTMLText } from '@/ui/text/HTMLText';
import { KText, type KTextType } from '@/ui/text/KText';
import { TextWithLinks } from '@/ui/text/TextWithLinks';
import { TextWrapper, type TextWrapperColor } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Joined with the two lists below into one run of samples, where the type is also the React key,
 * so no name may appear twice.
 */
const types: KTextType[] = ['h-tiny', 'h-xs', 'h-sm', 'h-md', 'h-lg', 'h-xl', 'h-2xl', 'h-3xl'];
const paragraphs: KTextType[] = ['p-tiny', 'p-xxs', 'p-xs', 'p-sm', 'p-md', 'p-lg', 'p-xl', 'p-2xl'];
const displays: KTextType[] = ['display-lg', 'display-xl', 'display-2xl', 'display-3xl'];
/**
 * Names that `TextWrapper` resolves itself, unlike the `KText` samples, which are given a colour
 * from the theme.
 */
const colorNames: TextWrapperColor[] = [
  'text',
  'light',
  'veryLight',
  'veryVeryLight',
  'disabled',
  'action',
  'error',
  'green',
  'red',
];

export default function TextSection() {
  const { colors } = useAppTheme();

  return (
    <View style={{ gap: 8 }}>
      {[...types, ...paragraphs, ...displays].map((type) => (
        <KText key={type} type={type} style={{ color: colors.text100 }}>
          {type} Գին Цена 1,250 ֏ € ₽ $
        </KText>
      ))}
      {colorNames.map((color) => (
        <TextWrapper key={color} color={color} style={{ fontSize: 14, fontWeight: '600' }}>
          {color}
        </TextWrapper>
      ))}
      <HTMLText
        html='Ձեր հայտարարությունը կտեսնեն <b>10 անգամ</b> ավելի շատ մարդիկ։<br>More <strong>calls</strong>, <a href="https://kelvo.example">less waiting</a>.'
        baseStyle={{ color: colors.text200 }}
        boldColor={colors.text100}
      />
      <TextWithLinks
        text="Մանրամասները՝ www.kelvo.example-ում, https://kelvo.example/help կամ info@kelvo.example։"
        style={{ color: colors.text100 }}
      />
    </View>
  );
}
