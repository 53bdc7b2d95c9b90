/*
 * Lays the photos side by side on a strip and moves it through shared values, so that a drag needs
 * no React render. One pan gesture moves an enlarged photo, turns the page or pulls the strip down
 * to close, depending on the zoom and on its first movement. `page` is the photo a swipe settles
 * on, while `position` is where the strip is drawn right now. `index` sets where both begin; after
 * that the pan moves them and reports a new page through `onIndexChange`, and the `index` that
 * comes back decides which photos are mounted.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CachedImage } from '@/ui/images/CachedImage';
import { useSpoken } from '@/ui/text/useSpoken';
import { useFrameSize } from '@/ui/useFrameSize';
import { clamp, getNextPage, getReach, MAX_ZOOM, type Size } from './zoom';

type ZoomableGalleryProps = {
  photos: string[];
  index: number;
  onIndexChange: (index: number) => void;
  onSwipeDown: () => void;
};

const CLOSING_DISTANCE = 100;
const quick = { duration: 200 };

/** Photos to swipe sideways, to zoom by pinch or double tap, and to close by a swipe down. Draws three at a time. */
export function ZoomableGallery({ photos, index, onIndexChange, onSwipeDown }: ZoomableGalleryProps) {
  const { t } = useTranslation();
  const frame = useFrameSize();
  const { width, height } = frame;
  const count = photos.length;
  const label = t('photo_number', { number: index + 1, total: count });
  const spoken = useSpoken(label);

  const page = useSharedValue(index);
  /** In pages, not in pixels, so that it stays right when the width changes. */
  const position = useSharedValue(index);
  // Gesture events report the whole movement since the start, not the step since the last event,
  // so the values to add it to are saved when a gesture begins.
  const positionAtStart = useSharedValue(index);
  const fall = useSharedValue(0);
  const direction = useSharedValue<'sideways' | 'down' | undefined>(undefined);
  const zoom = useSharedValue(1);
  const zoomAtStart = useSharedValue(1);
  const shift = useSharedValue({ x: 0, y: 0 });
  const shiftAtStart = useSharedValue({ x: 0, y: 0 });
  const photoSizes = useSharedValue<Record<number, Size>>({});

  // At position 1.5 and a width of 400 the strip stands 600 to the left, so the photos placed at
  // 400 and 800 show one half each.
  const stripStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: -position.get() * width }, { translateY: fall.get() }],
  }));
  // Moving stands before scaling, so `shift` is in screen pixels and isn't multiplied by the zoom.
  const zoomStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: shift.get().x }, { translateY: shift.get().y }, { scale: zoom.get() }],
  }));

  const keepInside = (x: number, y: number, scale: number) => {
    'worklet';
    // Until the photo has loaded, the frame's own size is used in place of its size.
    const reach = getReach(photoSizes.get()[page.get()] ?? { width, height }, { width, height }, scale);
    return { x: clamp(x, reach.x), y: clamp(y, reach.y) };
  };

  const zoomTo = (scale: number, x: number, y: number) => {
    'worklet';
    zoom.set(withTiming(scale, quick));
    shift.set(withTiming(keepInside(x, y, scale), quick));
  };

  const pan = Gesture.Pan()
    .maxPointers(1)
    .onStart(() => {
      direction.set(undefined);
      positionAtStart.set(position.get());
      shiftAtStart.set(shift.get());
    })
    .onUpdate(({ translationX, translationY }) => {
      if (zoom.get() > 1) {
        const { x, y } = shiftAtStart.get();
        shift.set(keepInside(x + translationX, y + translationY, zoom.get()));
        return;
      }
      // The first event may come without any movement; the first real movement decides the direction.
      if (!direction.get() && translationX !== translationY) {
        direction.set(Math.abs(translationY) > Math.abs(translationX) ? 'down' : 'sideways');
      }
      if (direction.get() === 'down') {
        fall.set(Math.max(0, translationY));
      } else {
        // Beyond the first or last photo the strip follows at a third of the pace: 120 pixels at a
        // width of 400 move it by 0.1 page, which is 40 pixels.
        const isAtEnd = translationX > 0 ? page.get() === 0 : page.get() === count - 1;
        position.set(positionAtStart.get() - translationX / width / (isAtEnd ? 3 : 1));
      }
    })
    .onEnd(({ translationX, translationY, velocityX, velocityY }) => {
      if (zoom.get() > 1) return;
      if (direction.get() === 'down') {
        // A slow pull must pass 100 pixels, but a fast one closes sooner: 40 pixels at a speed of
        // 900 are enough, while at 500 the strip slides back.
        const isThrown = translationY > CLOSING_DISTANCE || (translationY > 0 && velocityY > 800);
        if (isThrown) scheduleOnRN(onSwipeDown);
        else fall.set(withTiming(0, quick));
        return;
      }
      const next = getNextPage(page.get(), count, translationX, velocityX, width);
      // The gesture callbacks run on the UI thread, so React's callback has to be scheduled on the
      // other one.
      if (next !== page.get()) scheduleOnRN(onIndexChange, next);
      page.set(next);
      position.set(withTiming(next, quick));
    });

  const pinch = Gesture.Pinch()
    .onStart(() => {
      zoomAtStart.set(zoom.get());
      shiftAtStart.set(shift.get());
    })
    .onUpdate(({ scale }) => {
      const next = Math.min(Math.max(zoomAtStart.get() * scale, 0.8), MAX_ZOOM);
      // The shift grows with the zoom, which keeps the same spot of the photo in the middle of the
      // frame: from zoom 1.25 to 1.5 a shift of 50 becomes 60.
      const growth = next / zoomAtStart.get();
      zoom.set(next);
      shift.set({ x: shiftAtStart.get().x * growth, y: shiftAtStart.get().y * growth });
    })
    .onEnd(() => {
      // A pinch may shrink the photo to 0.8 and push its edges inside the frame. Letting go brings
      // the zoom back to at least 1 and the shift back within reach.
      zoomTo(Math.max(1, zoom.get()), shift.get().x, shift.get().y);
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(({ x, y }) => {
      // The tapped spot stays under the finger as far as the edges allow: at x = 100 in a width of
      // 400 it would move 100 to the left, so the photo shifts 100 to the right.
      if (zoom.get() > 1) zoomTo(1, 0, 0);
      else zoomTo(MAX_ZOOM, (width / 2 - x) * (MAX_ZOOM - 1), (height / 2 - y) * (MAX_ZOOM - 1));
    });

  return (
    <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan))}>
      <Animated.View
        {...spoken}
        accessible
        accessibilityRole="image"
        accessibilityLabel={label}
        style={[styles.frame, frame]}
      >
        <Animated.View style={[frame, stripStyle]}>
          {photos.map(
            (uri, place) =>
              Math.abs(place - index) <= 1 && (
                <Animated.View
                  key={place}
                  // Otherwise browsers would drag the image itself.
                  pointerEvents="none"
                  style={[styles.page, frame, { left: place * width }, place === index && zoomStyle]}
                >
                  <CachedImage
                    source={{ uri, cache: 'memory-disk' }}
                    resizeMode="contain"
                    onLoad={({ source }) => {
                      const size = { width: source.width, height: source.height };
                      photoSizes.set({ ...photoSizes.get(), [place]: size });
                    }}
                    style={frame}
                  />
                </Animated.View>
              ),
          )}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  page: { position: 'absolute', top: 0 },
});
