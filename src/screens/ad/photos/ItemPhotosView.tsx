/*
 * Shows an ad's photos as a strip of pages, with a preview in their place until the first photo
 * has loaded and the strip has faded in. `index` is shared by the strip, the dots and the
 * full-screen gallery: scrolling or pressing a photo sets it, and so does paging in the open
 * gallery, which also moves the strip beneath.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { settings } from '@/settings';
import { CachedImage } from '@/ui/images/CachedImage';
import { CAction } from '@/ui/buttons/CAction';
import type { Theme } from '@/ui/theme/theme';
import { useFrameSize } from '@/ui/useFrameSize';
import { useStyles } from '@/ui/theme/useStyles';
import { FullScreenGallery } from './FullScreenGallery';
import { PhotoDots } from './PhotoDots';

type ItemPhotosViewProps = {
  photos?: string[];
  /** Shown until the first photo is loaded; "?" if the ad's picture isn't known yet. */
  preview?: string;
};

/** The photos at the top of an ad: to page through, and to open over the whole screen. */
export function ItemPhotosView({ photos = [], preview }: ItemPhotosViewProps) {
  const styles = useStyles(makeStyles);
  const frame = useFrameSize();
  // Three quarters of the width, but limited by the frame's height. A frame of 400 by 800 gives
  // min(300, 363.6) = 300; turned to 800 by 400, it gives min(600, 181.8) = 181.8.
  const page = { width: frame.width, height: Math.min(0.75 * frame.width, frame.height / 2.2) };
  const strip = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  // Starts both the fade and the loading of the other photos. `isCarouselShown` follows only when
  // the fade ends, so the preview stays behind the half-transparent strip until then.
  const [isFirstLoaded, setIsFirstLoaded] = useState(false);
  const [isCarouselShown, setIsCarouselShown] = useState(false);
  const [isGalleryOpen, setIsGalleryOpen] = useState(false);
  const fade = useSharedValue(0);
  const fadeStyle = useAnimatedStyle(() => ({ opacity: fade.get() }));
  // No preview at all leaves the plain background of the strip.
  const placeholder = preview === '?' ? settings.noPhotoUrl : preview;

  const showSwiper = () => {
    // `onLoad` may fire again for the first photo; the fade must not restart then.
    if (isFirstLoaded) return;
    setIsFirstLoaded(true);
    const end = () => setIsCarouselShown(true);
    fade.set(
      withTiming(1, { duration: 200 }, () => {
        // Brings the state change from the UI thread, where the animation ends, back to React's
        // thread.
        scheduleOnRN(end);
      }),
    );
  };

  const handleMainScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // The nearest page counts, so the dot changes halfway through a swipe: with pages 400 wide, an
    // offset of 190 gives 0 and 210 gives 1.
    const next = Math.round(nativeEvent.contentOffset.x / page.width);
    // Scrolling past an end can round to -1 or to `photos.length`, which no dot or photo has.
    if (next >= 0 && next < photos.length) setIndex(next);
  };

  // Without animation, as the strip is covered by the gallery or should seem not to have moved.
  const showPage = (place: number) => strip.current?.scrollTo({ x: place * page.width, animated: false });

  /** Moves the photos beneath along, so that the right one shows when the gallery closes. */
  const followGallery = (next: number) => {
    // Set directly instead of relying on the scroll event that `showPage` may cause.
    setIndex(next);
    showPage(next);
  };

  // When the gallery closes, a browser focuses the photo that opened it, and scrolls there; this scrolls back.
  const stayOnPage = useEffectEvent(() => showPage(index));
  // Also runs on mounting, when `index` is 0 and the strip is at its start anyway. `stayOnPage`
  // reads the latest `index` without being a dependency, so paging alone doesn't trigger it.
  useEffect(() => {
    if (!isGalleryOpen) stayOnPage();
  }, [isGalleryOpen]);

  return (
    <View style={[styles.strip, page]}>
      {!isCarouselShown && !!placeholder && (
        <CachedImage source={{ uri: placeholder, priority: 'high', cache: 'memory-disk' }} style={styles.placeholder} />
      )}
      <Animated.View style={fadeStyle}>
        <ScrollView
          ref={strip}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={handleMainScroll}
        >
          {photos.map((uri, place) => (
            <CAction
              key={place}
              noFeedback
              accessibilityLabel={`${place + 1} / ${photos.length}`}
              onPress={() => {
                // Set before opening, as the gallery reads its `imageIndex` only when it mounts.
                setIndex(place);
                setIsGalleryOpen(true);
              }}
              style={page}
            >
              {/* The others load later, so that the first comes faster. */}
              {(place === 0 || isFirstLoaded) && (
                <CachedImage
                  source={{ uri, priority: place ? 'normal' : 'high', cache: 'memory-disk' }}
                  onLoad={place ? undefined : showSwiper}
                  style={page}
                />
              )}
            </CAction>
          ))}
        </ScrollView>
        {photos.length > 1 && (
          <PhotoDots
            index={index}
            count={photos.length}
            size={6}
            color="rgba(0, 0, 0, 0.6)"
            currentColor={styles.currentDot.color}
            bottom={16}
          />
        )}
      </Animated.View>
      {isGalleryOpen && (
        <FullScreenGallery
          photos={photos}
          imageIndex={index}
          onImageIndexChange={followGallery}
          onRequestClose={() => setIsGalleryOpen(false)}
        />
      )}
    </View>
  );
}

/**
 * `currentDot` isn't a style for a view: it only carries the theme's colour to `PhotoDots`.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    strip: { overflow: 'hidden', backgroundColor: colors.controlDefault },
    placeholder: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
    currentDot: { color: colors.textButton },
  });
