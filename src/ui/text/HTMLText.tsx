/*
 * Renders an HTML string with a lazily loaded renderer, laying the app's fonts, link colour and
 * bold style under whatever the caller passes. Links open through `openLink` unless the caller
 * gives its own `renderersProps`.
 */
import { StyleSheet, type ColorValue, type TextProps, type TextStyle } from 'react-native';
import type { MixedStyleDeclaration, RenderHTMLProps } from 'react-native-render-html';
import { openLink } from '@/platform/openAddress';
import { lazyPart, StandInContext } from '../lazyPart';
import { useAppTheme } from '../theme/useAppTheme';
import { useFrameSize } from '../useFrameSize';

/** Loaded later: it is large, and the first screen doesn't need it. */
const RenderHTML = lazyPart(() => import('react-native-render-html'));

/**
 * `source` is left out because it is built from `html`, and `contentWidth` becomes optional:
 * without it the frame's width less 40 is used, so 390 gives 350.
 */
type HTMLTextProps = Omit<RenderHTMLProps, 'source' | 'contentWidth'> & {
  html: string;
  boldColor?: ColorValue;
  boldFontWeight?: TextStyle['fontWeight'];
  contentWidth?: number;
};

/** A short piece of the server's HTML in the app's font. */
export function HTMLText({
  html,
  baseStyle,
  boldColor,
  boldFontWeight = 'bold',
  contentWidth,
  tagsStyles,
  defaultTextProps,
  ...props
}: HTMLTextProps) {
  const { width } = useFrameSize();
  const { colors } = useAppTheme();
  // Shared by `b` and `strong`. The colour key is left out when not given, so bold text keeps the
  // colour around it. An entry for either tag in the caller's `tagsStyles` replaces this whole
  // style instead of merging with it.
  const bold = {
    fontFamily: 'Kelvo-Bold',
    fontWeight: boldFontWeight,
    ...(boldColor !== undefined && { color: boldColor }),
  } as MixedStyleDeclaration;

  return (
    <StandInContext value={null}>
      <RenderHTML
        systemFonts={appFonts}
        renderersProps={openingLinks}
        {...props}
        source={{ html }}
        contentWidth={contentWidth ?? width - 40}
        baseStyle={{ fontSize: 15, lineHeight: 22, fontWeight: '500', fontFamily: 'Kelvo-Medium', ...baseStyle }}
        tagsStyles={{
          a: { color: colors.textBrand, textDecorationColor: colors.textBrand },
          b: bold,
          strong: bold,
          ...tagsStyles,
        }}
        defaultTextProps={{ ...defaultTextProps, style: [styles.text, defaultTextProps?.style] } as TextProps}
      />
    </StandInContext>
  );
}

/**
 * The renderer applies only font families it is told of, so a new one has to be added here too.
 */
const appFonts = ['Kelvo-Regular', 'Kelvo-Medium', 'Kelvo-SemiBold', 'Kelvo-Bold'];

/**
 * Kept outside the component so that each render passes the same object.
 */
const openingLinks: RenderHTMLProps['renderersProps'] = {
  a: { onPress: (_, href) => openLink(href) },
};

const styles = StyleSheet.create({ text: { fontFamily: 'Kelvo-Medium' } });
