import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useGetBusinessHoursQuery } from '@/api/endpoints/sellers';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { useNavBar } from '@/frames/useNavBar';
import { cutOff } from '@/platform/cutOff';
import { scrolledOver } from '@/platform/scrolledOver';
import { CachedImage } from '@/ui/images/CachedImage';
import { DottedLine } from '@/ui/text/DottedLine';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { useFrameSize } from '@/ui/useFrameSize';
import { useHeight } from '@/ui/useHeight';
import { interpolateByOffset, getBannerShift } from './interpolateByOffset';
import { gone } from './gone';
import { HeaderRating } from './HeaderRating';
import { getPhase2End, NAME_SHIFT, PHASE1_END } from './headerRules';
import { Moving } from './Moving';
import { PremiumBanner } from './PremiumBanner';
import { PremiumCardContent } from './PremiumCardContent';
import type { InlineSearchProps } from './InlineSearch';
import { PremiumCollapsedContent } from './PremiumCollapsedContent';

type PremiumHeaderProps = InlineSearchProps & {
  user: SellerData;
  /** The id in the route's parameters. */
  userId: Id;
  /** The height of the open header; 0 until it is measured. */
  headerHeight: number;
  /** By how much the open header is higher than the window. */
  missing: number;
  onHeightChange: (height: number) => void;
  /** Called in browsers for scrolls over its buttons, which don't reach the list. */
  onScroll: (by: number) => void;
};

const RADIUS = 16;
/** How far the background of the details reaches up, behind the avatar and the name. Must exceed their height. */
const SHEET_ROOM = 400;
const AVATAR = 80;
const AVATAR_SCALE = 0.3;
const COLLAPSED_CARD_HEIGHT = 56;
/** The scroll offset at which the card's details have faded out. */
const BODY_END = 0.65 * PHASE1_END;

/**
 * The header over a business's ads: a banner, and a card about the business. While the ads scroll, it collapses to a
 * bar on the UI thread. It only uses transforms and opacity, since a new layout in each frame would be too slow for
 * cheap phones: the card doesn't get smaller, its background slides up inside a view that clips it.
 */
export function PremiumHeader({
  user,
  userId,
  headerHeight,
  missing,
  onHeightChange,
  onScroll,
  ...search
}: PremiumHeaderProps) {
  const styles = useStyles(makeStyles);
  const { scrollYShared: offset } = useNavBar();
  const { width } = useFrameSize();
  const [card, setCard] = useState({ width: 0, height: 0, hasHours: false });
  const cardHeight = card.height;
  const { data: hours } = useGetBusinessHoursQuery(
    { id: userId },
    { skip: userId === '', refetchOnMountOrArgChange: true },
  );
  const phase2End = getPhase2End(headerHeight);
  const middle = (PHASE1_END + phase2End) / 2;
  const phase2 = [PHASE1_END, phase2End];

  /** By how much the card's lower edge has moved up. */
  const getCardShift = (y: number) => {
    'worklet';
    return cardHeight && interpolateByOffset(y, [0, phase2End], [0, cardHeight - COLLAPSED_CARD_HEIGHT]);
  };

  /** Keeps a part in place as the background moves; fades it out from `start` to `end`. */
  const stay = (y: number, start: number, end: number) => {
    'worklet';
    return y < end
      ? { opacity: interpolateByOffset(y, [start, end], [1, 0]), transform: [{ translateY: getCardShift(y) }] }
      : gone;
  };

  const openPartStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -getBannerShift(offset.get(), missing) }],
  }));
  const cardStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolateByOffset(offset.get(), phase2, [0, 8]) }],
  }));
  const edgeStyle = useAnimatedStyle(() => ({ transform: [{ translateY: -getCardShift(offset.get()) }] }));
  const avatarStyle = useAnimatedStyle(() => {
    const scale = interpolateByOffset(offset.get(), phase2, [1, AVATAR_SCALE]);
    // Keeps the top left corner in place, as scaling is around the centre.
    const shift = -((1 - scale) * AVATAR) / 2;
    return { transform: [{ translateX: shift }, { translateY: shift }, { scale }] };
  });
  const avatarCornerStyle = useAnimatedStyle(() => ({ borderRadius: offset.get() > middle ? 4 / AVATAR_SCALE : 10 }));
  const ratingStyle = useAnimatedStyle(() => ({ opacity: interpolateByOffset(offset.get(), phase2, [1, 0]) }));
  const nameRowStyle = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolateByOffset(offset.get(), phase2, [0, NAME_SHIFT]) },
      { translateY: interpolateByOffset(offset.get(), phase2, [0, -100]) },
    ],
  }));
  const iconsStyle = useAnimatedStyle(() => ({
    opacity: interpolateByOffset(offset.get(), [middle, phase2End], [0, 1]),
  }));
  const statsStyle = useAnimatedStyle(() => stay(offset.get(), PHASE1_END, middle));
  const bodyStyle = useAnimatedStyle(() => stay(offset.get(), 0, BODY_END));

  // Measured once for each width, and again when the hours have come: watching it would slow down scrolling. Not in
  // search mode, as the search field isn't as high as the name.
  const hasHours = !!hours;
  const isUpToDate = card.width === width && card.hasHours === hasHours;
  const isMeasured = cardHeight > 0 && (isUpToDate || search.isSearchMode);
  const measured = useHeight(onHeightChange, !isMeasured);
  const measuredCard = useHeight((height) => setCard({ width, height, hasHours }), !isMeasured);

  const { address, working_hours: workingHours, description } = user;
  const stats = [user.num_ads, user.num_followers, user.since].filter(Boolean);
  const hasBody = !!address || !!hours?.list?.length || !!workingHours || !!description;

  return (
    <View
      pointerEvents="box-none"
      {...measured}
      {...scrolledOver(onScroll)}
      style={[styles.header, isMeasured && missing > 0 && styles.lowHeader]}
    >
      <Moving style={openPartStyle}>
        <PremiumBanner bannerUri={user.banner_img} missing={missing} />
        <Moving style={cardStyle}>
          <View pointerEvents="box-none" style={styles.cardPlace}>
            <View pointerEvents="none" style={styles.shadowPlace}>
              <Moving isInert style={edgeStyle}>
                <View style={styles.shadow} />
              </Moving>
            </View>
            <View
              pointerEvents="box-none"
              {...measuredCard}
              style={[styles.card, isMeasured && { height: cardHeight }]}
            >
              <View
                pointerEvents="box-none"
                style={[styles.content, (stats.length > 0 || hasBody) && styles.aboveDetails]}
              >
                <View pointerEvents="none" style={styles.avatarPlace}>
                  <Moving isInert style={avatarStyle}>
                    <Animated.View style={[styles.avatar, avatarCornerStyle]}>
                      <CachedImage source={{ uri: user.avatar }} style={styles.picture} />
                    </Animated.View>
                  </Moving>
                </View>
                <HeaderRating user={user} userId={userId} collapsedAt={middle} style={ratingStyle} />
                <PremiumCollapsedContent
                  {...search}
                  user={user}
                  collapsedAt={middle}
                  isMeasured={isMeasured}
                  nameRowStyle={nameRowStyle}
                  iconsStyle={iconsStyle}
                />
              </View>
              <Moving style={edgeStyle} isFilling={isMeasured}>
                <View pointerEvents="box-none" style={[styles.sheet, isMeasured && styles.wholeSheet]}>
                  {stats.length > 0 && (
                    <Moving style={statsStyle}>
                      <View pointerEvents="none">
                        <DottedLine>
                          {stats.map((text, index) => (
                            <KText key={index} type="p-xs" style={styles.lightText}>
                              {text}
                            </KText>
                          ))}
                        </DottedLine>
                      </View>
                    </Moving>
                  )}
                  {hasBody && (
                    <PremiumCardContent user={user} userId={userId} businessHoursData={hours} style={bodyStyle} />
                  )}
                </View>
              </Moving>
              <View pointerEvents="none" style={styles.rim} />
            </View>
          </View>
        </Moving>
      </Moving>
    </View>
  );
}

const makeStyles = ({ colors, dark }: Theme) => {
  const borderColor = dark ? 'rgba(61,61,70,0.5)' : 'rgba(230,230,233,0.5)';
  return StyleSheet.create({
    header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
    lowHeader: { height: '100%', ...cutOff },
    shadowPlace: { position: 'absolute', left: 0, right: 0, bottom: 0 },
    shadow: {
      height: COLLAPSED_CARD_HEIGHT,
      borderRadius: RADIUS,
      boxShadow: `0 4px 10px ${dark ? 'rgba(0,0,0,0.4)' : 'rgba(26,29,62,0.08)'}`,
    },
    cardPlace: { marginTop: -24, marginHorizontal: 16 },
    card: { borderRadius: RADIUS, overflow: 'hidden' },
    sheet: {
      gap: 20,
      marginTop: -SHEET_ROOM,
      paddingTop: SHEET_ROOM,
      paddingHorizontal: 16,
      paddingBottom: 16,
      borderWidth: 1,
      borderTopWidth: 0,
      borderColor,
      borderBottomLeftRadius: RADIUS,
      borderBottomRightRadius: RADIUS,
      backgroundColor: colors.bgPrimary,
      overflow: 'hidden',
    },
    /** Fills the measured card, even if its content has changed since it was measured. */
    wholeSheet: { flex: 1 },
    content: { gap: 20, padding: 17, paddingBottom: 0, zIndex: 1 },
    aboveDetails: { paddingBottom: 20 },
    /** The upper border of the clipping view: the background's own is out of sight. */
    rim: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      height: RADIUS,
      borderWidth: 1,
      borderBottomWidth: 0,
      borderColor,
      borderTopLeftRadius: RADIUS,
      borderTopRightRadius: RADIUS,
    },
    avatarPlace: { width: AVATAR },
    avatar: {
      width: AVATAR,
      height: AVATAR,
      borderWidth: 1.29,
      borderColor: '#FFFFFF',
      overflow: 'hidden',
    },
    picture: { flex: 1 },
    lightText: { color: colors.text400 },
  });
};
