import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KText, type KTextType } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { NAV_BAR_HEIGHT, NavBar } from './NavBar';
import { useNavBar } from './useNavBar';

export type NavBarViewProps = ViewProps & {
  title?: string;
  /** False leaves an empty space as tall as the bar. */
  showNavbar?: boolean;
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  alwaysShowTitle?: boolean;
  /** The content shows the title, too; screen readers then skip the small title in the bar. */
  isTitleRepeated?: boolean;
  navBarTitleType?: KTextType;
  /** The style of the bar; `style` is for the bar and the content together. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** The thin bar, with a small title that fades in as the content scrolls, above the screen's content. */
export function NavBarView({
  title,
  showNavbar = true,
  leftComponent,
  centerComponent,
  rightComponent,
  alwaysShowTitle,
  isTitleRepeated,
  navBarTitleType = 'h-lg',
  containerStyle,
  style,
  children,
  ...props
}: NavBarViewProps) {
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const { scrollY, largeHeaderHeight, title: routeTitle } = useNavBar();
  const shownTitle = title || routeTitle;

  const fade = useAnimatedStyle(() => ({
    opacity: alwaysShowTitle
      ? 1
      : interpolate(scrollY.get(), [largeHeaderHeight - 20, largeHeaderHeight], [0, 1], Extrapolation.CLAMP),
  }));

  const smallTitle = !!shownTitle && (
    <Animated.View style={fade} aria-hidden={isTitleRepeated}>
      <KText
        accessibilityRole="header"
        type={navBarTitleType}
        numberOfLines={1}
        // The bar keeps its height whatever the system's font size.
        maxFontSizeMultiplier={1.25}
        style={{ color: colors.text100 }}
      >
        {shownTitle}
      </KText>
    </Animated.View>
  );

  return (
    <View {...props} style={[styles.column, style]}>
      {showNavbar ? (
        <NavBar
          leftComponent={leftComponent}
          centerComponent={centerComponent ?? smallTitle}
          rightComponent={rightComponent}
          containerStyle={containerStyle}
        />
      ) : (
        <View style={{ height: top + NAV_BAR_HEIGHT }} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    // Otherwise a `zIndex` within the page, such as the large title's, would lift it above what is drawn over the page.
    zIndex: 0,
  },
});
