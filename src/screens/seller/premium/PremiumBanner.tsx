import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { CachedImage } from '@/ui/images/CachedImage';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BANNER_HEIGHT } from './headerRules';
import type { MovedStyle } from './MovedStyle';

type PremiumBannerProps = { bannerUri?: string; bannerStyle: MovedStyle };

/** A business's picture, darker at the top, where the bar's icons stand on it. */
export function PremiumBanner({ bannerUri, bannerStyle }: PremiumBannerProps) {
  const { colors } = useAppTheme();

  return (
    <Animated.View pointerEvents="none" style={[styles.banner, { backgroundColor: colors.bgSecondary }, bannerStyle]}>
      {!!bannerUri && <CachedImage source={{ uri: bannerUri }} style={styles.picture} />}
      <LinearGradient colors={['rgba(0,0,0,0.75)', 'rgba(0,0,0,0)']} style={styles.shade} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: { justifyContent: 'center', borderBottomLeftRadius: 16, borderBottomRightRadius: 16, overflow: 'hidden' },
  // It keeps its size, so that it isn't drawn anew for each height of the banner.
  picture: { height: BANNER_HEIGHT },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 166 },
});
