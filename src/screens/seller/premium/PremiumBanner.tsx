import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import { PageStatusBar } from '@/frames/PageStatusBar';
import { useNavBar } from '@/frames/useNavBar';
import { CachedImage } from '@/ui/images/CachedImage';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getBannerShift } from './interpolateByOffset';
import { BANNER_HEIGHT } from './headerRules';
import { Moving } from './Moving';

type PremiumBannerProps = {
  bannerUri?: string;
  /** By how much the open header is higher than the window. */
  missing: number;
};

/**
 * The business's picture, with a shade at the top behind the bar's icons. The header collapses by moving the whole
 * banner up; picture and shade move the other way, to stay in sight.
 */
export function PremiumBanner({ bannerUri, missing }: PremiumBannerProps) {
  const { colors } = useAppTheme();
  const { scrollYShared: offset } = useNavBar();

  const pictureStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: getBannerShift(offset.get(), missing) / 2 }],
  }));
  const shadeStyle = useAnimatedStyle(() => ({ transform: [{ translateY: getBannerShift(offset.get(), missing) }] }));

  return (
    <View pointerEvents="none" style={[styles.banner, { backgroundColor: colors.bgSecondary }]}>
      <PageStatusBar dark />
      {!!bannerUri && (
        <Moving isInert style={pictureStyle}>
          <CachedImage source={{ uri: bannerUri }} style={styles.picture} />
        </Moving>
      )}
      <View style={styles.shade}>
        <Moving isInert style={shadeStyle}>
          <LinearGradient colors={['rgba(0,0,0,0.75)', 'rgba(0,0,0,0)']} style={styles.gradient} />
        </Moving>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { height: BANNER_HEIGHT, borderBottomLeftRadius: 16, borderBottomRightRadius: 16, overflow: 'hidden' },
  picture: { height: BANNER_HEIGHT },
  shade: { position: 'absolute', top: 0, left: 0, right: 0 },
  gradient: { height: 166 },
});
