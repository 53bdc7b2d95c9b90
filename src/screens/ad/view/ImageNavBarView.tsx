/*
 * Wraps NavBarBaseView and fills the centre of its bar with a small image and a title. Their
 * opacity follows the scroll position shared through useNavBar, so the scrolling content has to
 * feed that value or they stay invisible.
 */
import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { NavBarBaseView, type NavBarBaseViewProps } from '@/frames/NavBarBaseView';
import { useNavBar } from '@/frames/useNavBar';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

export type ImageNavBarViewProps = Omit<NavBarBaseViewProps, 'centerComponent' | 'showNavbarHeader'> & {
  /**
   * Missing or empty, it leaves the title alone in the bar.
   */
  image?: string;
  /** "square" has slightly rounded corners. */
  imageVersion?: 'circle' | 'square';
};

/**
 * The scroll distance at which the bar's content is fully opaque.
 */
const SHOWN_AT = 100;

/** A screen whose navigation bar shows an image and a title once those in the content have scrolled out of sight. */
export function ImageNavBarView({
  image,
  imageVersion = 'circle',
  title,
  backgroundColor,
  isTitleRepeated = true,
  ...props
}: ImageNavBarViewProps) {
  const { colors } = useAppTheme();
  const { scrollY } = useNavBar();
  const background = backgroundColor ?? colors.bgPrimary;
  // Linear between the two ends: 50 gives 0.5. Clamping keeps 250 at 1, and an overscroll of -30
  // at 0.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, SHOWN_AT], [0, 1], Extrapolation.CLAMP),
  }));

  // The title isn't passed on to NavBarBaseView, since it is drawn here. When it repeats a title
  // in the content, `aria-hidden` keeps screen readers from reading it twice.
  return (
    <NavBarBaseView
      {...props}
      showNavbarHeader={false}
      backgroundColor={background}
      centerComponent={
        <Animated.View aria-hidden={isTitleRepeated} style={[styles.row, fade]}>
          {!!image && (
            <CachedImage
              source={{ uri: image }}
              style={[styles.image, { borderRadius: imageVersion === 'circle' ? 24 : 4 }]}
            />
          )}
          {!!title && (
            <KText
              type="h-lg"
              accessibilityRole="header"
              numberOfLines={1}
              maxFontSizeMultiplier={1.25}
              style={[styles.title, { color: colors.text100 }]}
            >
              {title}
            </KText>
          )}
        </Animated.View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, width: '100%' },
  image: { width: 24, height: 24 },
  title: { flex: 1 },
});
