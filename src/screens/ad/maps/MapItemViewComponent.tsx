/*
 * Draws an ad as a card that fades in and out, with the picture on top and price, labels, title
 * and attributes below. A press on these goes to `onPress`. The heart is a sibling of that
 * pressable area, laid over the picture, and saves the ad without opening it. The card's width
 * follows the frame up to a limit, and premium ads get a background of their own.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { CardHighlightEnum } from '@/common/enums';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import { PostLabel } from '@/ui/PostLabel';
import type { Theme } from '@/ui/theme/theme';
import { useFrameSize } from '@/ui/useFrameSize';
import { useStyles } from '@/ui/theme/useStyles';
import { PostSavedButton } from '../cards/PostSavedButton';

const WIDEST = 320;
/**
 * In milliseconds, for both directions.
 */
const FADE = 250;

type MapItemViewComponentProps = {
  item: ItemCardData;
  /** The `options` of the search that found the ad. */
  options?: { noThumbUrl?: string };
  onPress?: () => void;
};

/** An ad's card over a map. */
export function MapItemViewComponent({ item, options, onPress }: MapItemViewComponentProps) {
  const styles = useStyles(makeStyles);
  // Leaves 80 of the frame free until the cap applies: a frame of 375 gives 295, while one of 500
  // would give 420 and is held at 320.
  const width = Math.min(useFrameSize().width - 80, WIDEST);
  // Without a highlight, `Number` gives NaN, which equals nothing, so the card keeps its plain
  // background.
  const isPremium = Number(item.highlight) === CardHighlightEnum.Premium;

  // The exit fade plays when the parent removes the card, so the parent should stop rendering it
  // rather than hide it. An empty `thumb` falls back to the search's `noThumbUrl`.
  return (
    <Animated.View
      entering={FadeIn.duration(FADE)}
      exiting={FadeOut.duration(FADE)}
      style={[styles.card, isPremium && styles.premium, { width }]}
    >
      <CAction event="showItem" onPress={onPress} style={styles.content}>
        <CachedImage source={{ uri: item.thumb || options?.noThumbUrl }} style={styles.picture} />
        <View style={styles.texts}>
          {!!item.price && <KText style={[styles.text, styles.price]}>{item.price}</KText>}
          {item.labels && (
            <View style={styles.labels}>
              {Object.values(item.labels).map((label, index) => (
                <PostLabel key={index} data={label} />
              ))}
            </View>
          )}
          <KText numberOfLines={3} style={[styles.text, styles.title]}>
            {item.title}
          </KText>
          {!!item.attr && <KText style={[styles.text, styles.attributes]}>{item.attr}</KText>}
        </View>
      </CAction>
      <PostSavedButton item={item} style={styles.heart} />
    </Animated.View>
  );
}

/**
 * `overflow` clips the square corners of the picture to the card's round ones. `premium` has to
 * follow `card` in the style list to replace its background, and `heart` moves the button in from
 * its default place in the very corner.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: {
      marginHorizontal: 16,
      marginBottom: 16,
      borderWidth: 1,
      borderRadius: 12,
      borderColor: colors.border100,
      backgroundColor: colors.bgPrimary,
      overflow: 'hidden',
    },
    premium: { backgroundColor: colors.bgTop },
    content: { flexGrow: 1 },
    picture: { width: '100%', height: 180, backgroundColor: colors.bgSecondary },
    texts: { gap: 4, paddingHorizontal: 12, paddingTop: 10, paddingBottom: 14 },
    labels: { flexDirection: 'row', flexWrap: 'wrap' },
    text: { color: colors.text100 },
    price: { fontSize: 18, lineHeight: 26, fontWeight: '800', fontFamily: 'Kelvo-Bold' },
    title: { fontSize: 17, lineHeight: 24, fontFamily: 'Kelvo-Regular' },
    attributes: { fontSize: 15, lineHeight: 21, fontWeight: '700', fontFamily: 'Kelvo-Bold' },
    heart: { top: 8, right: 20 },
  });
