import { StyleSheet, type ViewProps } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KText, type KTextType } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useHeight } from '@/ui/useHeight';
import { NAV_BAR_HEIGHT } from './NavBar';
import { useNavBar } from './useNavBar';

type NavBarLargeHeaderProps = ViewProps & {
  title?: string;
  type?: KTextType;
  titlePadding?: number;
};

/**
 * The large title: slides up with the content and fades. It lies over the content, but comes first in the tree, so that
 * screen readers and the Tab key reach it first.
 */
export function NavBarLargeHeader({
  title,
  type = 'h-2xl',
  titlePadding,
  style,
  children,
  ...props
}: NavBarLargeHeaderProps) {
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const { scrollY, largeHeaderHeight, setLargeHeaderHeight, title: routeTitle } = useNavBar();
  const shownTitle = title ?? routeTitle;

  const slide = useAnimatedStyle(() => ({
    transform: [
      { translateY: -interpolate(scrollY.get(), [0, largeHeaderHeight], [0, largeHeaderHeight], Extrapolation.CLAMP) },
    ],
  }));
  // Fully faded out 20 points before it has slid away; the small title fades in during these 20 points.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, Math.max(largeHeaderHeight - 20, 0.01)], [1, 0], Extrapolation.CLAMP),
  }));

  return (
    <Animated.View pointerEvents="box-none" style={[styles.slide, { top: top + NAV_BAR_HEIGHT }, slide]}>
      <Animated.View
        {...props}
        pointerEvents="none"
        {...useHeight(setLargeHeaderHeight)}
        style={[
          styles.title,
          { paddingHorizontal: titlePadding || 16, backgroundColor: colors.bgPrimary },
          style,
          fade,
        ]}
      >
        <KText accessibilityRole={shownTitle ? 'header' : undefined} type={type} style={{ color: colors.text100 }}>
          {shownTitle}
        </KText>
      </Animated.View>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slide: {
    position: 'absolute',
    left: 0,
    right: 0,
    // Keeps the title above the tabs that some pages begin with.
    zIndex: 2,
    // Starts a point above the content: of two views with the same top, Android's screen reader reads the taller first.
    marginTop: -1,
    paddingTop: 1,
  },
  title: { paddingTop: 12, paddingBottom: 4 },
});
