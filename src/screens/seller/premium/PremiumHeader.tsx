import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useGetBusinessHoursQuery } from '@/api/endpoints/sellers';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { useNavBar } from '@/frames/useNavBar';
import { CachedImage } from '@/ui/images/CachedImage';
import { DottedLine } from '@/ui/text/DottedLine';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { HeaderRating } from './HeaderRating';
import { BANNER_HEIGHT, getPhase2End, PHASE1_END } from './headerRules';
import { PremiumBanner } from './PremiumBanner';
import { PremiumCardContent } from './PremiumCardContent';
import type { InlineSearchProps } from './InlineSearch';
import { PremiumCollapsedContent } from './PremiumCollapsedContent';

type PremiumHeaderProps = InlineSearchProps & {
  user: SellerData;
  /** What the page was opened with. */
  userId: Id;
  /** Of the open header; 0 until it is known. */
  headerHeight: number;
  onHeightChange: (height: number) => void;
};

const AVATAR = 80;
const AVATAR_SCALE = 0.3;
const COLLAPSED_CARD_HEIGHT = 56;
/** The card's details have faded away here. */
const BODY_END = 0.65 * PHASE1_END;

const follow = (offset: number, points: number[], values: number[]) => {
  'worklet';
  return interpolate(offset, points, values, Extrapolation.CLAMP);
};

/**
 * Lies over the beginning of a business's ads: a banner, and a card that introduces the business. As the ads scroll, it
 * shrinks to a bar, all on the UI thread.
 */
export function PremiumHeader({ user, userId, headerHeight, onHeightChange, ...search }: PremiumHeaderProps) {
  const styles = useStyles(makeStyles);
  const { scrollYShared: offset } = useNavBar();
  const [cardHeight, setCardHeight] = useState(0);
  const { data: hours } = useGetBusinessHoursQuery(
    { id: userId },
    { skip: userId === '', refetchOnMountOrArgChange: true },
  );
  const phase2End = getPhase2End(headerHeight);
  const middle = (PHASE1_END + phase2End) / 2;

  const phase2 = [PHASE1_END, phase2End];

  const bannerStyle = useAnimatedStyle(() => ({ height: follow(offset.get(), [0, PHASE1_END], [BANNER_HEIGHT, 140]) }));
  const cardStyle = useAnimatedStyle(() => ({
    marginTop: follow(offset.get(), [0, PHASE1_END, phase2End], [-24, -24, -16]),
    ...(cardHeight > 0 && {
      maxHeight: follow(offset.get(), [0, phase2End], [cardHeight, COLLAPSED_CARD_HEIGHT]),
    }),
  }));
  const avatarStyle = useAnimatedStyle(() => {
    const scale = follow(offset.get(), phase2, [1, AVATAR_SCALE]);
    // Its corner at the top left stays where it is.
    const shift = -((1 - scale) * AVATAR) / 2;
    return {
      borderRadius: follow(offset.get(), phase2, [10, 4 / AVATAR_SCALE]),
      transform: [{ translateX: shift }, { translateY: shift }, { scale }],
    };
  });
  const ratingStyle = useAnimatedStyle(() => ({ opacity: follow(offset.get(), phase2, [1, 0]) }));
  const nameRowStyle = useAnimatedStyle(() => {
    const shift = follow(offset.get(), phase2, [0, 40]);
    return {
      marginRight: shift,
      transform: [{ translateX: shift }, { translateY: follow(offset.get(), phase2, [0, -100]) }],
    };
  });
  const iconsStyle = useAnimatedStyle(() => ({
    opacity: follow(offset.get(), [middle, phase2End], [0, 1]),
    maxWidth: follow(offset.get(), phase2, [0, 100]),
  }));
  const statsStyle = useAnimatedStyle(() => ({ opacity: follow(offset.get(), [PHASE1_END, middle], [1, 0]) }));
  const bodyStyle = useAnimatedStyle(() => ({ opacity: follow(offset.get(), [0, BODY_END], [1, 0]) }));

  // Only the open header counts; a watch on its height would slow down every frame of its shrinking.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => onHeightChange(nativeEvent.layout.height);
  const measureCard = ({ nativeEvent }: LayoutChangeEvent) => setCardHeight(nativeEvent.layout.height);

  const { address, working_hours: workingHours, description } = user;
  const stats = [user.num_ads, user.num_followers, user.since].filter(Boolean);
  const hasBody = !!address || !!hours?.list?.length || !!workingHours || !!description;

  return (
    <View pointerEvents="box-none" onLayout={headerHeight ? undefined : measure} style={styles.header}>
      <PremiumBanner bannerUri={user.banner_img} bannerStyle={bannerStyle} />
      <Animated.View
        pointerEvents="box-none"
        onLayout={cardHeight ? undefined : measureCard}
        style={[styles.card, cardStyle]}
      >
        <Animated.View pointerEvents="none" style={[styles.avatar, avatarStyle]}>
          <CachedImage source={{ uri: user.avatar }} style={styles.picture} />
        </Animated.View>
        <HeaderRating user={user} userId={userId} collapsedAt={middle} style={ratingStyle} />
        <PremiumCollapsedContent
          {...search}
          user={user}
          collapsedAt={middle}
          nameRowStyle={nameRowStyle}
          iconsStyle={iconsStyle}
        />
        {stats.length > 0 && (
          <Animated.View pointerEvents="none" style={statsStyle}>
            <DottedLine>
              {stats.map((text, index) => (
                <KText key={index} type="p-xs" style={styles.lightText}>
                  {text}
                </KText>
              ))}
            </DottedLine>
          </Animated.View>
        )}
        {hasBody && (
          <PremiumCardContent
            user={user}
            userId={userId}
            businessHoursData={hours}
            endsAt={BODY_END}
            style={bodyStyle}
          />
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
    lightText: { color: colors.text400 },
  });
