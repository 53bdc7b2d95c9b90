/*
 * Draws an ad as a grid card: a swiper or a single picture, then price, labels, title and two
 * preview lines. Whether the card is large and whether it has a frame settle the picture's size,
 * and one `picture` object passes it to the swiper, the image and the overlay, so that they line
 * up. The caller decides on the small title's size, the frame and the "viewed" mark. Presses on
 * the swiper and on the rest of the card both end in `onPress`; the heart, laid over the picture,
 * handles its own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { galleryItemSizes } from '@/common/galleryItemSizes';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { PostLabel } from '@/ui/PostLabel';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { PhotoSwiper } from '../photos/PhotoSwiper';
import { PostSavedButton } from './PostSavedButton';
import { ViewedMark, type ViewedMarkProps } from './ViewedMark';

export type GridCardProps = {
  item: ItemCardData;
  onPress?: () => void;
  /** "large", here or in `item.size`, makes the card as wide as the screen. */
  size?: string;
  /** Options of the list that contains the ad. */
  options?: { noThumbUrl?: string };
};

type LookProps = {
  smallTitleSize: number;
  smallStyle?: StyleProp<ViewStyle>;
  /** A frame around the whole card; the picture gets smaller for it. */
  frameStyle?: StyleProp<ViewStyle>;
  /** The look of the "viewed" mark; without it, the mark is hidden. */
  viewedMark?: ViewedMarkProps | false;
};

/**
 * Three places must agree on it: the picture's width loses it on both sides, the card gets it as
 * padding, and the overlay is inset by it.
 */
const FRAME = 4;

/** What the cards of a grid have in common: picture, price, labels and title. */
export function GridCard({
  item,
  onPress,
  size,
  options,
  smallTitleSize,
  smallStyle,
  frameStyle,
  viewedMark,
}: GridCardProps & LookProps) {
  const { colors } = useAppTheme();
  const sizes = galleryItemSizes(useFrameSize().width);
  const { photos, labels, label } = item;
  // Without `labels` this is an empty array, so the row of labels is left out instead of taking up
  // its margin.
  const shownLabels = Object.values(labels ?? {});
  // Either source is enough: another value in the `size` prop doesn't make a large ad small.
  const isLarge = size === 'large' || item.size === 'large';
  const cardWidth = isLarge ? sizes.GALLERY_ITEM_IMG_LARGE_WIDTH : sizes.GALLERY_ITEM_IMG_WIDTH;
  // If the card is 180 wide, a framed picture gets 180 - 2 * 4 = 172, and the padding fills the
  // rest. A framed large card keeps the large width, but takes the normal picture height and the
  // smaller corners.
  const picture = {
    width: frameStyle ? cardWidth - 2 * FRAME : cardWidth,
    height: isLarge && !frameStyle ? sizes.GALLERY_ITEM_IMG_LARGE_HEIGHT : sizes.GALLERY_ITEM_IMG_HEIGHT,
    borderRadius: isLarge && !frameStyle ? 14 : 8,
  };
  const look = isLarge ? large : small;
  // A single photo doesn't count: such an ad shows its `thumb`, inside the pressable area.
  const hasSwiper = !!photos && photos.length > 1;

  const details = (
    <>
      {!!item.price && (
        <TextWrapper color="text" style={look.price}>
          {item.price}
        </TextWrapper>
      )}
      {shownLabels.length > 0 && (
        <View style={look.labels}>
          {shownLabels.map((data, index) => (
            <PostLabel key={index} data={data} />
          ))}
        </View>
      )}
      <TextWrapper
        color="text"
        numberOfLines={2}
        style={isLarge ? large.title : { ...small.title, fontSize: smallTitleSize }}
      >
        {item.title}
      </TextWrapper>
      {!!item.preview_compat && (
        <TextWrapper color="light" style={styles.line}>
          {item.preview_compat}
        </TextWrapper>
      )}
      {!!item.preview_attr && (
        <TextWrapper color="light" style={styles.line}>
          {item.preview_attr}
        </TextWrapper>
      )}
    </>
  );

  // Later styles win, so `smallStyle` can override the small look and `frameStyle` even the
  // frame's padding. The overlay has the picture's height, which puts `label` at the picture's
  // bottom edge, and its `box-none` lets touches that miss the heart reach the picture below.
  // `label` is drawn only if `labels` is absent; even an empty `labels` object hides it.
  return (
    <View
      style={[{ width: cardWidth }, look.card, !isLarge && smallStyle, frameStyle && [{ padding: FRAME }, frameStyle]]}
    >
      {hasSwiper && (
        <PhotoSwiper {...picture} id={item.id} photos={photos} autoplay={!!item.autoplay} onPress={onPress} />
      )}
      <CAction event="showPostFromGallery" onPress={onPress}>
        {!hasSwiper && (
          <CachedImage
            source={{ uri: item.thumb || (options ?? item).noThumbUrl, priority: 'high', cache: 'memory-disk' }}
            style={[picture, { backgroundColor: colors.controlDefault }]}
          />
        )}
        {details}
      </CAction>
      {/* Beside the buttons, not inside: screen readers can reach the heart, and a press on it doesn't open the ad. */}
      <View
        pointerEvents="box-none"
        style={[styles.overlay, { height: picture.height }, !!frameStyle && styles.framed]}
      >
        {viewedMark && <ViewedMark {...viewedMark} style={[styles.viewed, viewedMark.style]} />}
        {!labels && label && (
          <View pointerEvents="none" style={styles.label}>
            <PostLabel data={label} />
          </View>
        )}
        <PostSavedButton item={item} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 4, fontSize: 14 },
  overlay: { position: 'absolute', top: 0, left: 0, right: 0 },
  framed: { top: FRAME, left: FRAME, right: FRAME },
  viewed: { position: 'absolute', top: 4, left: 4, paddingHorizontal: 8, paddingVertical: 4 },
  label: { position: 'absolute', bottom: 4, left: 4, right: 4, flexDirection: 'row' },
});

/**
 * Has the same keys as `large`, because `look` is one or the other. The title has no font size
 * here: it comes from `smallTitleSize`.
 */
const small = StyleSheet.create({
  card: { marginBottom: 20 },
  price: { marginTop: 7, fontSize: 16, fontWeight: '700' },
  labels: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4 },
  title: { marginTop: 4 },
});

const large = StyleSheet.create({
  card: { marginTop: 20, marginBottom: 10, marginHorizontal: 10 },
  price: { marginTop: 8, fontSize: 19, fontWeight: '700' },
  labels: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4, marginBottom: 2 },
  title: { marginTop: 4, fontSize: 18 },
});
