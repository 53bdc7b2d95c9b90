import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useGetBusinessHoursQuery } from '@/api/endpoints/sellers';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { useNavBar } from '@/frames/useNavBar';
import { useOpenRoute } from '@/routing/openRoute';
import { FullStarIcon } from '@/screens/ad/people/FullStarIcon';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { KDot } from '@/ui/KDot';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { PHASE1_END } from './headerRules';
import { PremiumBanner } from './PremiumBanner';
import { PremiumCardContent } from './PremiumCardContent';
import { PremiumCollapsedContent, type InlineSearchProps } from './PremiumCollapsedContent';
import { useHasScrolledPast } from './useHasScrolledPast';

type PremiumHeaderProps = InlineSearchProps & {
  user: SellerData;
  /** What the page was opened with. */
  userId: Id;
  phase2End: number;
  /** Called once, with the height of the open header. */
  onHeightChange: (height: number) => void;
};

const AVATAR = 80;
const AVATAR_SCALE = 0.3;
const COLLAPSED_CARD_HEIGHT = 56;
/** The card's details have faded away here. */
const BODY_END = 0.65 * PHASE1_END;

const smoothing = { duration: 10, easing: Easing.out(Easing.cubic) };

const follow = (offset: number, points: number[], values: number[]) => {
  'worklet';
  return interpolate(offset, points, values, Extrapolation.CLAMP);
};

/**
 * Lies over the beginning of a business's ads: a banner, and a card that introduces the business. As the ads scroll, it
 * shrinks to a bar, all on the UI thread.
 */
export function PremiumHeader({ user, userId, phase2End, onHeightChange, ...search }: PremiumHeaderProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  const { scrollYShared } = useNavBar();
  const smoothScrollY = useSharedValue(0);
  const [isMeasured, setIsMeasured] = useState(false);
  const [cardHeight, setCardHeight] = useState(0);
  const { data: hours } = useGetBusinessHoursQuery(
    { id: userId },
    { skip: userId === '', refetchOnMountOrArgChange: true },
  );
  const middle = (PHASE1_END + phase2End) / 2;
  const isCollapsed = useHasScrolledPast(middle);
  const isBodyGone = useHasScrolledPast(BODY_END);

  useAnimatedReaction(
    () => scrollYShared.get(),
    (offset, before) => {
      if (offset !== before) smoothScrollY.set(withTiming(offset, smoothing));
    },
  );

  const phase2 = [PHASE1_END, phase2End];

  const bannerStyle = useAnimatedStyle(() => ({ height: follow(smoothScrollY.get(), [0, PHASE1_END], [230, 140]) }));
  const cardStyle = useAnimatedStyle(() => ({
    marginTop: follow(smoothScrollY.get(), [0, PHASE1_END, phase2End], [-24, -24, -16]),
    ...(cardHeight > 0 && {
      maxHeight: follow(smoothScrollY.get(), [0, phase2End], [cardHeight, COLLAPSED_CARD_HEIGHT]),
    }),
  }));
  const avatarStyle = useAnimatedStyle(() => {
    const scale = follow(smoothScrollY.get(), phase2, [1, AVATAR_SCALE]);
    // Its corner at the top left stays where it is.
    const shift = -((1 - scale) * AVATAR) / 2;
    return {
      borderRadius: follow(smoothScrollY.get(), phase2, [10, 4 / AVATAR_SCALE]),
      transform: [{ translateX: shift }, { translateY: shift }, { scale }],
    };
  });
  const ratingStyle = useAnimatedStyle(() => ({ opacity: follow(smoothScrollY.get(), phase2, [1, 0]) }));
  const nameRowStyle = useAnimatedStyle(() => {
    const shift = follow(smoothScrollY.get(), phase2, [0, 40]);
    return {
      marginRight: shift,
      transform: [{ translateX: shift }, { translateY: follow(smoothScrollY.get(), phase2, [0, -100]) }],
    };
  });
  const iconsStyle = useAnimatedStyle(() => ({
    opacity: follow(smoothScrollY.get(), [middle, phase2End], [0, 1]),
    maxWidth: follow(smoothScrollY.get(), phase2, [0, 100]),
  }));
  const statsStyle = useAnimatedStyle(() => ({ opacity: follow(smoothScrollY.get(), [PHASE1_END, middle], [1, 0]) }));
  const bodyStyle = useAnimatedStyle(() => ({ opacity: follow(smoothScrollY.get(), [0, BODY_END], [1, 0]) }));

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (isMeasured) return;
    setIsMeasured(true);
    onHeightChange(nativeEvent.layout.height);
  };

  const showReviews = () =>
    openRoute('UserReviewsScreen', { id: userId, user: { ...user, isBusinessUser: !!user.isBusinessUser } });

  const { rating = 0, rating_count: ratingCount = 0, address, working_hours: workingHours, description } = user;
  const stats = [user.num_ads, user.num_followers, user.since].filter(Boolean);
  const hasBody = !!address || !!hours?.list?.length || !!workingHours || !!description;

  return (
    <View pointerEvents="box-none" onLayout={measure} style={styles.header}>
      <PremiumBanner bannerUri={user.banner_img} bannerStyle={bannerStyle} />
      <Animated.View
        pointerEvents="box-none"
        onLayout={({ nativeEvent }) => setCardHeight((height) => height || nativeEvent.layout.height)}
        style={[styles.card, cardStyle]}
      >
        <Animated.View pointerEvents="none" style={[styles.avatar, avatarStyle]}>
          <CachedImage source={{ uri: user.avatar }} style={styles.picture} />
        </Animated.View>
        <Animated.View pointerEvents={isCollapsed ? 'none' : 'auto'} style={[styles.rating, ratingStyle]}>
          <CAction onPress={showReviews} style={styles.ratingLines}>
            <View style={styles.ratingRow}>
              <KText type="display-lg" style={styles.text}>
                {rating}
              </KText>
              <FullStarIcon />
            </View>
            <KText type="p-xxs" style={styles.lightText}>
              {`${ratingCount} ${t(Number(ratingCount) === 1 ? 'review_cnt_singular' : 'review_cnt_plural')}`}
            </KText>
          </CAction>
        </Animated.View>
        <PremiumCollapsedContent
          {...search}
          user={user}
          isCollapsed={isCollapsed}
          nameRowStyle={nameRowStyle}
          iconsStyle={iconsStyle}
        />
        {stats.length > 0 && (
          <Animated.View pointerEvents="none" style={[styles.stats, statsStyle]}>
            {stats.map((text, index) => (
              <View key={index} style={styles.stat}>
                {index > 0 && <KDot />}
                <KText type="p-xs" style={styles.lightText}>
                  {text}
                </KText>
              </View>
            ))}
          </Animated.View>
        )}
        {hasBody && (
          <Animated.View pointerEvents={isBodyGone ? 'none' : 'box-none'} style={[styles.body, bodyStyle]}>
            <PremiumCardContent user={user} userId={userId} businessHoursData={hours} />
          </Animated.View>
        )}
      </Animated.View>
    </View>
  );
}

const makeStyles = ({ colors, dark }: Theme) =>
  StyleSheet.create({
    header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
    card: {
      gap: 20,
      marginHorizontal: 16,
      padding: 16,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: dark ? 'rgba(61,61,70,0.5)' : 'rgba(230,230,233,0.5)',
      backgroundColor: colors.bgPrimary,
      overflow: 'hidden',
      boxShadow: `0 4px 10px ${dark ? 'rgba(0,0,0,0.4)' : 'rgba(26,29,62,0.08)'}`,
    },
    avatar: { width: AVATAR, height: AVATAR, borderWidth: 1.29, borderColor: '#FFFFFF', overflow: 'hidden' },
    picture: { flex: 1 },
    rating: { position: 'absolute', top: 16, right: 16 },
    ratingLines: { alignItems: 'flex-end', gap: 2 },
    ratingRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    text: { color: colors.text100 },
    lightText: { color: colors.text400 },
    stats: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
    stat: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    body: { overflow: 'hidden' },
  });
