import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '@/api/replies';
import { skippedByFocus } from '@/platform/skippedByFocus';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { PhotoCounter } from './PhotoCounter';

type PhotoSwiperProps = {
  /** The ad's id: lists reuse cards for other ads, and each ad starts at its first photo. */
  id: Id;
  photos: string[];
  width: number;
  height: number;
  borderRadius: number;
  /** Moves on by itself, in a loop. */
  autoplay?: boolean;
  onPress?: () => void;
};

const TURNING_INTERVAL = 2500;

/** The photos of a card. Without `autoplay`, only the first one is loaded until somebody touches or scrolls them. */
export function PhotoSwiper({ id, photos, width, height, borderRadius, autoplay = false, onPress }: PhotoSwiperProps) {
  const { colors } = useAppTheme();
  const navigation = use(NavigationContext);
  const scrollView = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [place, setPlace] = useState({ id, page: 0, isTurned: false });
  const { page, isTurned } = place.id === id ? place : { page: 0, isTurned: false };

  // For the loop, the last photo is repeated before the first, and the first after the last.
  const pages = autoplay ? [...photos.slice(-1), ...photos, ...photos.slice(0, 1)] : photos;
  const lead = autoplay ? 1 : 0;
  const start = lead * width;

  const jump = (x: number) => {
    offset.current = x;
    scrollView.current?.scrollTo({ x, animated: false });
  };

  const startOver = useEffectEvent(() => {
    if (offset.current !== start) jump(start);
  });
  useLayoutEffect(() => startOver(), [id, start]);

  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    offset.current = x;
    if (autoplay && x <= 0) jump(photos.length * width);
    if (autoplay && x >= (photos.length + 1) * width) jump(width);
    const next = (Math.round(x / width) - lead + photos.length) % photos.length;
    if (next !== page || !isTurned) setPlace({ id, page: next, isTurned: true });
  };

  const turn = useEffectEvent(() => {
    if (navigation?.isFocused() !== false)
      scrollView.current?.scrollTo({ x: (page + lead + 1) * width, animated: true });
  });

  useEffect(() => {
    if (!autoplay) return;
    const timer = setInterval(() => turn(), TURNING_INTERVAL);
    return () => clearInterval(timer);
  }, [autoplay, page]);

  // Long lists contain many cards: until it is touched or scrolled, each has only two pages, just enough for a swipe.
  const laidOut = isTurned || autoplay ? pages : pages.slice(0, 2);
  const isDrawn = (index: number) => {
    const distance = Math.abs(index - lead - page);
    return distance === 0 || ((isTurned || autoplay) && (distance === 1 || distance === photos.length));
  };

  return (
    <View style={{ width, height, borderRadius, overflow: 'hidden', backgroundColor: colors.controlDefault }}>
      <ScrollView
        ref={scrollView}
        // Browsers would let the Tab key stop at the scroll view, too.
        {...skippedByFocus}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onTouchStart={() => !isTurned && setPlace({ id, page, isTurned: true })}
        onScroll={scroll}
      >
        {laidOut.map((uri, index) =>
          isDrawn(index) ? (
            <CAction key={index} event="showPostFromGallery" noFeedback {...skippedByFocus} onPress={onPress}>
              <CachedImage
                source={{ uri, priority: index === lead ? 'high' : 'normal', cache: 'memory-disk' }}
                style={{ width, height }}
              />
            </CAction>
          ) : (
            <View key={index} style={{ width, height }} />
          ),
        )}
      </ScrollView>
      <PhotoCounter index={page} count={photos.length} style={styles.counter} />
    </View>
  );
}

const styles = StyleSheet.create({
  counter: { position: 'absolute', right: 6, bottom: 6, pointerEvents: 'none' },
});
