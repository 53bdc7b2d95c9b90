/*
 * Draws an ad's photos on its card: nothing without photos, a still picture for a single one, a
 * looping carousel for several. Both forms get their image sources from `sourceOf`, so priority
 * and caching are the same in each.
 */
import { StyleSheet, View } from 'react-native';
import { Carousel } from 'react-native-reanimated-carousel';
import { leaveScrolling } from '@/frames/leaveScrolling';
import { cacheControl, CachedImage, priority } from '@/ui/images/CachedImage';

const sourceOf = (uri: string) => ({ uri, priority: priority.high, cache: cacheControl.immutable });

/** One photo as wide as the card, or several to swipe through. */
export function CardPhotos({ photos = [], thumb }: { photos?: string[]; thumb?: string }) {
  if (!photos.length) return null;
  // `||` makes an empty `thumb` fall back to the photo as well. With several photos, `thumb` goes
  // unused.
  if (photos.length === 1) return <CachedImage source={sourceOf(thumb || photos[0])} style={styles.single} />;

  return (
    <Carousel
      loop
      data={photos}
      itemSize={256}
      renderWindowSize={3}
      onConfigurePanGesture={leaveScrolling}
      style={styles.carousel}
      renderItem={({ item }) => (
        <View style={styles.slide}>
          <CachedImage source={sourceOf(item)} style={styles.photo} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  single: { height: 220, marginTop: 2, marginRight: 16, borderRadius: 9.6 },
  carousel: { width: '100%', height: 160 },
  slide: { flex: 1, marginRight: 4 },
  photo: { flex: 1, borderRadius: 8 },
});
