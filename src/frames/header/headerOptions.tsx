/*
 * Builds option objects for screens that use the native stack's header. The builders share the
 * background from `onBackground` and take the theme's colours as an argument, since they are plain
 * functions that can't call hooks. Their buttons are `NavigationBackButton`s, which draw nothing
 * when there is no search and nothing to go back to.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import i18n from '@/i18n/i18n';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { ThemeColors } from '@/ui/theme/theme';
import { useFrameSize } from '@/ui/useFrameSize';
import { NavigationBackButton } from './NavigationBackButton';

/** In pixels: the width of the buttons on both sides. */
const BUTTONS_WIDTH = 140;

/**
 * The width limit keeps a long title on one line between the buttons: a frame 390 wide leaves 250
 * for the text.
 */
function HeaderTitle({ text, colors }: { text: string; colors: ThemeColors }) {
  const { width } = useFrameSize();
  return (
    <TextWrapper numberOfLines={1} style={{ fontSize: 16, color: colors.text100, maxWidth: width - BUTTONS_WIDTH }}>
      {text}
    </TextWrapper>
  );
}

export const getTitleStyle = (colors: ThemeColors) => ({
  color: colors.text100,
  fontFamily: 'Kelvo-Regular',
  fontSize: 16,
});

const onBackground = (colors: ThemeColors) => ({ headerStyle: { backgroundColor: colors.bgPrimary } });

type HeaderOptions = NativeStackNavigationOptions;

/** For a stack that shows the platform's own header: a back button and a centred title. None does yet. */
export const getScreenOptions = (_: unknown, colors: ThemeColors, gestureEnabled = true): HeaderOptions => ({
  ...onBackground(colors),
  // Without a type the button is an arrow; the builders for closing pass "close" to get a cross.
  headerLeft: () => <NavigationBackButton tintColor={colors.text100} />,
  headerTitleAlign: 'center',
  headerTitleStyle: getTitleStyle(colors),
  headerShadowVisible: false,
  headerBackVisible: false,
  gestureEnabled,
});

/**
 * Sets no button on either side, so a caller can add its own, as `title` does.
 */
export const getTitle = (text: string, colors: ThemeColors): HeaderOptions => ({
  ...onBackground(colors),
  headerTitle: () => <HeaderTitle text={text} colors={colors} />,
  headerShadowVisible: false,
  headerBackVisible: false,
});

/**
 * The key is translated when this is called, so a change of language shows only after the options
 * are built again. An empty translation falls back to the key.
 */
export const title = (key: string, colors: ThemeColors): HeaderOptions => ({
  ...getTitle(i18n.t(key) || key, colors),
  headerShown: true,
  headerLeft: () => <NavigationBackButton type="close" tintColor={colors.text100} />,
});

/**
 * `options` is spread last and can override everything before it, including the button.
 */
export const getCloseScreenOptions = (
  text: string,
  colors: ThemeColors,
  options: HeaderOptions = {},
  side: 'left' | 'right' = 'left',
): HeaderOptions => ({
  ...onBackground(colors),
  headerShown: true,
  // The computed key fills one side and leaves the other unset.
  [side === 'right' ? 'headerRight' : 'headerLeft']: () => (
    <NavigationBackButton type="close" tintColor={colors.text100} />
  ),
  headerTitle: text,
  headerTitleAlign: 'center',
  headerShadowVisible: false,
  ...options,
});

/**
 * Only the presence of parameters counts: even an empty object brings the arrow, while a route
 * opened without any has no `headerLeft`.
 */
export const getFirstScreenOptions = (
  { route }: { route: { params?: object } },
  text: string,
  colors: ThemeColors,
): HeaderOptions => ({
  ...onBackground(colors),
  headerLeft: route.params ? () => <NavigationBackButton tintColor={colors.text100} /> : undefined,
  headerTitle: text,
  headerTitleAlign: 'center',
  headerTitleStyle: getTitleStyle(colors),
  headerBackVisible: true,
});
