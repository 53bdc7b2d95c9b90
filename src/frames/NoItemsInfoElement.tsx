/*
 * Centres an icon, a title, a body text and optional children on a scrolling page. The page's
 * type, colour and content style are fixed here, so callers pass only its other props. A finished
 * element is drawn as it is, while a drawing component gets its size and tint from `Picture`.
 */
import { type FC, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { Page, type PageProps } from './Page';

type NoItemsInfoElementProps = Omit<PageProps, 'type' | 'color' | 'contentContainerStyle'> & {
  /** An element, or one of the app's drawings, which takes the theme's tint unless it has a background. */
  icon?: ReactElement | FC<SvgProps>;
  iconBackground?: ColorValue;
  title?: string;
  body?: string;
  children?: ReactNode;
};

/** A notice that takes the whole page. */
export function NoItemsInfoElement({ icon, iconBackground, title, body, children, ...props }: NoItemsInfoElementProps) {
  const { dark, colors } = useAppTheme();

  return (
    <Page {...props} type="scroll" color="content" contentContainerStyle={styles.content}>
      {icon && (
        <View style={[styles.icon, { backgroundColor: iconBackground }]}>
          {isElement(icon) ? (
            icon
          ) : (
            <Picture drawing={icon} tint={iconBackground ? undefined : dark ? 'white' : 'black'} />
          )}
        </View>
      )}
      <TextWrapper color="text" style={styles.title}>
        {title}
      </TextWrapper>
      <TextWrapper style={[styles.body, { color: colors.text200 }]}>{body}</TextWrapper>
      {children}
    </Page>
  );
}

/**
 * Testing for a function instead would miss components wrapped in `memo`, which are objects.
 */
const isElement = (icon: ReactElement | FC<SvgProps>): icon is ReactElement => isValidElement(icon);

/**
 * The prop is renamed with a capital because JSX takes a lower-case tag for a built-in element.
 * Without a tint, `color` is left out altogether.
 */
const Picture = ({ drawing: Drawing, tint }: { drawing: FC<SvgProps>; tint?: string }) => (
  <Drawing width={160} height={168} {...(tint && { color: tint })} />
);

/**
 * `flexGrow` stretches short content to the page's height, so that it can be centred, and still
 * lets long content grow and scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  icon: { marginBottom: 30, borderRadius: 48 },
  title: { fontSize: 16, fontWeight: '400', textAlign: 'center' },
  body: { marginTop: 20, paddingHorizontal: 10, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
