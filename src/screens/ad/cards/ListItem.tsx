/*
 * Draws an ad as a list row, with the picture on the left, the texts beside it and a heart laid
 * over both. The ad's status decides first: a deleted or deactivated ad is drawn paler and offers
 * a search for similar ads in place of its price, and a deleted one ignores presses. `cardType`
 * then settles where the heart goes and whether labels and category appear. The heart is a sibling
 * of the pressable row, so its position is worked out from the same padding and picture size that
 * the row uses.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { PostLabelData } from '@/api/endpoints/PostLabelData';
import { AdStatus, CardHighlightEnum } from '@/common/enums';
import type { Navigation } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { useAppSelector } from '@/store/hooks';
import { CAction } from '@/ui/buttons/CAction';
import { FadingImage } from '@/ui/images/FadingImage';
import { KText } from '@/ui/text/KText';
import { PostLabel } from '@/ui/PostLabel';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { getSimilarSearch } from './getSimilarSearch';
import { ImagePlaceholder } from './ImagePlaceholder';
import { PostSavedButton } from './PostSavedButton';
import { PriceChange } from './PriceChange';
import { UserNote } from './UserNote';
import { useSwipeContext } from '@/frames/swipe/useSwipeContext';
import { ViewedMark } from './ViewedMark';

type ListItemProps = {
  item?: ItemCardData;
  onPress?: () => void;
  /** "regular" has the heart on the picture, and labels and category; "large" has the heart beside the title. */
  cardType?: 'regular' | 'large';
  /**
   * If false, an ad opened before looks like a new one: it shows its date instead of the mark.
   */
  showViewedInfo?: boolean;
  /** Takes precedence over the ad's own `user_note`. */
  user_note?: string | null;
  /** Ignored: rows keep their own padding. */
  paddingTop?: number;
};

/** An ad as a row of a list. */
export function ListItem({ item, onPress, cardType = 'regular', showViewedInfo = true, user_note }: ListItemProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const swipe = useSwipeContext();
  const isInRecentAds = useAppSelector(({ recentAds }) => !!item && recentAds.adIds.includes(item.id));
  // Must stay below the hooks: React needs the same hooks in the same order on each render, also
  // if a row gets its `item` later. That is why the selector above copes with a missing one.
  if (!item) return null;

  const isDeleted = item.status === AdStatus.Deleted;
  const isGone = isDeleted || item.status === AdStatus.Deactivated;
  const isRegular = cardType === 'regular';
  const isViewed = isInRecentAds && showViewedInfo;
  // A gone ad keeps the picture column even without a `thumb`, since the placeholder fills it.
  // Another ad without a `thumb` leaves the whole width to its texts.
  const hasPicture = !!item.thumb || isGone;
  // The thumb's type counts only if the thumb is shown. A `logo` takes 64 by 64; an unknown or
  // missing type takes 120 by 100, and so does a deleted ad, even if its type is `logo`.
  const size = !isDeleted && item.thumb ? (pictureSizes[item.thumb_type ?? ''] ?? photoSize) : photoSize;
  // Undefined for other highlights and for none: `Number(undefined)` is NaN, which has no entry,
  // so the row keeps its plain background.
  const highlight = highlights[Number(item.highlight)];
  const dimmed = isGone && styles.dimmed;
  // Copies, so that neither `isDisabled` nor the label pushed below ends up in the ad's own data.
  const labels: PostLabelData[] = Object.values(item.labels ?? {}).map((label) => ({ ...label, isDisabled: isGone }));
  // Like the other labels, this one appears in regular rows only.
  if (isDeleted) {
    labels.push({
      text: t('deleted'),
      color: colors.text100,
      bg: colors.textDisabled,
      noMargin: true,
      isDisabled: true,
    });
  }

  // The ref is read at the moment of the press, so a row needn't render again when a swipe starts
  // or ends. Outside a swipe context, each press goes through.
  const press = () => {
    if (!swipe?.isSwipingRef.current) onPress?.();
  };

  // On a photo, the heart starts at 120 + 16 - 31 = 105 from the left; being 32 wide, it ends at
  // 137, just past the picture's right edge at 136. On a logo it starts at 49. `right: undefined`
  // clears the button's default of 0. The viewed mark takes the place of the date, and an empty
  // `user_note` prop falls back to the ad's own note.
  return (
    <View>
      <CAction
        event="showPostFromList"
        noFeedback
        // As one accessible element, the row would hide its "find similar" button from screen readers.
        accessible={!isGone}
        onPress={isDeleted ? undefined : press}
        style={[styles.row, highlight && styles[highlight]]}
      >
        {hasPicture && (
          <View style={[styles.picture, size, !isGone && styles.pictureToCome]}>
            {item.thumb && !isDeleted ? (
              <FadingImage source={{ uri: item.thumb }} showOpacity={isGone} style={[styles.image, size]} />
            ) : (
              <ImagePlaceholder style={styles.dimmed} />
            )}
          </View>
        )}
        <View style={[styles.text, isGone && styles.goneText]}>
          <TextWrapper
            numberOfLines={3}
            color={isGone ? 'veryVeryLight' : 'text'}
            style={{ ...styles.title, ...(!isRegular && styles.besideHeart), ...(isGone && styles.goneTitle) }}
          >
            {item.title}
          </TextWrapper>
          {!!item.subtitle && (
            <TextWrapper color="light" style={styles.subtitle}>
              {item.subtitle}
            </TextWrapper>
          )}
          <View style={styles.prices}>
            {isGone ? <FindSimilarButton item={item} /> : <PriceLine item={item} />}
            {isRegular && labels.length > 0 && (
              <View style={styles.labels}>
                {labels.map((label, index) => (
                  <PostLabel key={index} data={label} />
                ))}
              </View>
            )}
          </View>
          {!!item.preview_compat && (
            <TextWrapper color="light" style={{ ...styles.line, ...dimmed }}>
              {item.preview_compat}
            </TextWrapper>
          )}
          {!!item.preview_attr && (
            <TextWrapper color="light" style={{ ...styles.line, ...dimmed }}>
              {item.preview_attr}
            </TextWrapper>
          )}
          {isRegular && !!item.category && (
            <TextWrapper color="light" style={{ ...styles.category, ...dimmed }}>
              {item.category}
            </TextWrapper>
          )}
          {!!item.date && !isViewed && (
            <TextWrapper color="veryVeryLight" style={styles.date}>
              {item.date}
            </TextWrapper>
          )}
          {isViewed && <ViewedMark circleColor="#0c0" fontSize={12} style={styles.viewed} />}
          <UserNote note={user_note || item.user_note} style={dimmed} />
        </View>
      </CAction>
      {isRegular && hasPicture && (
        <PostSavedButton item={item} style={{ top: PADDING, right: undefined, left: size.width + PADDING - 31 }} />
      )}
      {!isRegular && <PostSavedButton item={item} style={styles.heartBesideTitle} />}
    </View>
  );
}

/**
 * Only a `price_sign` of exactly 0 makes the difference a rise; another value, or none, shows it
 * as a fall. The old price and the difference don't depend on each other: either can appear alone.
 */
const PriceLine = ({ item }: { item: ItemCardData }) => {
  const styles = useStyles(makeStyles);

  return (
    <View style={styles.priceLine}>
      <TextWrapper color="text" style={styles.price}>
        {item.price}
      </TextWrapper>
      {!!item.old_price && (
        <TextWrapper color="veryLight" style={styles.oldPrice}>
          {item.old_price}
        </TextWrapper>
      )}
      {!!item.price_diff && <PriceChange by={item.price_diff} isRise={item.price_sign === 0} />}
    </View>
  );
};

/**
 * A button within the pressable row, with a press of its own. For "Toyota Camry, 2015 hybrid" in
 * category 42, it searches that category for "Toyota Camry 2015". As a component of its own, it
 * calls the navigation hook only in rows of gone ads.
 */
function FindSimilarButton({ item }: { item: ItemCardData }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const navigation = useNavigation<Navigation>();

  return (
    <CAction onPress={() => startSearch(navigation, getSimilarSearch(item))} style={styles.similar}>
      <KText type="h-sm" style={styles.similarText}>
        {t('find_similar_ads')}
      </KText>
    </CAction>
  );
}

/**
 * The row's padding, the gap beside the picture and the heart's position all use it; with separate
 * numbers, a change to one would move the heart off the picture's corner.
 */
const PADDING = 16;

const photoSize = { width: 120, height: 100 };
const pictureSizes: Record<string, typeof photoSize> = {
  logo: { width: 64, height: 64 },
  person: { width: 90, height: 90 },
};

/**
 * The values are names of styles in `makeStyles`, so a new one needs a style of that name there.
 */
const highlights: Partial<Record<number, 'premium' | 'bonus'>> = {
  [CardHighlightEnum.Premium]: 'premium',
  [CardHighlightEnum.Bonus]: 'bonus',
};

/**
 * `premium` and `bonus` replace the background of `row` because they follow it in the style list.
 * `besideHeart` keeps a large row's title clear of the heart: the button covers 10 to 42 from the
 * right edge, and the title ends at 16 + 32 = 48.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', padding: PADDING, backgroundColor: colors.bgPrimary },
    premium: { backgroundColor: colors.bgTop },
    bonus: { backgroundColor: colors.controlBrand200 },
    picture: {
      marginRight: PADDING,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      overflow: 'hidden',
    },
    pictureToCome: { backgroundColor: colors.controlDefault },
    image: { borderRadius: 8 },
    dimmed: { opacity: 0.3 },
    text: { flex: 1 },
    goneText: { justifyContent: 'center' },
    title: { marginTop: -3, fontSize: 14 },
    besideHeart: { marginRight: 32 },
    goneTitle: { marginBottom: 4 },
    subtitle: { marginTop: 6, fontSize: 12 },
    prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 6 },
    priceLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', maxWidth: '100%' },
    labels: { flexDirection: 'row', flexWrap: 'wrap', maxWidth: '100%' },
    price: { marginRight: 8, fontSize: 14, fontWeight: '700' },
    oldPrice: { marginRight: 4, fontSize: 15, fontWeight: '700', textDecorationLine: 'line-through' },
    similar: {
      marginRight: 8,
      paddingHorizontal: 16,
      paddingVertical: 12,
      borderRadius: 8,
      backgroundColor: colors.controlDefault,
    },
    similarText: { color: colors.text100 },
    line: { marginTop: 6, fontSize: 14 },
    category: { marginTop: 8, fontSize: 14 },
    date: { marginTop: 10, fontSize: 10 },
    viewed: { marginTop: 10 },
    heartBesideTitle: { top: 7, right: 10 },
  });
