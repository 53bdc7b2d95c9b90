/*
 * Shows the photos in a modal that animates itself in on mounting and out before it asks its owner
 * to unmount it. The close button, a downward swipe, the back button and the loss of focus all go
 * through one closing function, which runs only once. The current index is kept here for the
 * gallery and the dots, and each change is also reported to the owner.
 */
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { PageStatusBar } from '@/frames/PageStatusBar';
import { useBackButton } from '@/frames/useBackButton';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { CAction } from '@/ui/buttons/CAction';
import { CloseIcon } from '@/ui/icons/CloseIcon';
import { PhotoDots } from './PhotoDots';
import { ZoomableGallery } from './ZoomableGallery';

type FullScreenGalleryProps = {
  photos: string[];
  /** The photo that it opens with. */
  imageIndex: number;
  onImageIndexChange: (index: number) => void;
  /** Called once it has faded out. */
  onRequestClose: () => void;
};

const opening = Easing.out(Easing.cubic);
const closing = Easing.in(Easing.cubic);

/** The photos over the whole screen. It opens when it is mounted. */
export function FullScreenGallery({ photos, imageIndex, onImageIndexChange, onRequestClose }: FullScreenGalleryProps) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  // Takes `imageIndex` as a starting value only; later changes of the prop don't move the open
  // gallery.
  const [index, setIndex] = useState(imageIndex);
  // A ref, not state, so that a second request in the same moment sees it at once. It is never
  // reset: the next opening mounts a new gallery.
  const isClosing = useRef(false);
  const opacity = useSharedValue(0);
  // The layer starts 20 below its place and rises to 0; on closing it sinks to 28.
  const offset = useSharedValue(20);
  const layerStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: offset.get() }],
  }));

  // Shared values keep their identity between renders, so this runs on mounting and not on each
  // change of photo.
  useEffect(() => {
    opacity.set(withTiming(1, { duration: 145, easing: opening }));
    offset.set(withTiming(0, { duration: 155, easing: opening }));
  }, [opacity, offset]);

  const requestCloseWithAnimation = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    // Ends after 130 ms, before the 140 ms of the movement, so the layer is already invisible when
    // the callback below fires.
    opacity.set(withTiming(0, { duration: 130, easing: closing }));
    offset.set(
      withTiming(28, { duration: 140, easing: closing }, () => {
        // The animation's callback runs on the UI thread, while `onRequestClose` changes React
        // state and so has to run on the JavaScript thread.
        scheduleOnRN(onRequestClose);
      }),
    );
  };

  // Closes when another screen opens, such as from a link: the gallery would cover it.
  useWhenFocused(() => requestCloseWithAnimation);

  // In browsers, Back and Escape also reach the screen beneath; on phones, only the modal gets the button.
  useBackButton(() => {
    requestCloseWithAnimation();
    // Tells the handler that the press is dealt with, so it doesn't also leave the screen.
    return true;
  });

  return (
    <Modal
      visible
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={requestCloseWithAnimation}
    >
      <PageStatusBar dark />
      <GestureHandlerRootView style={styles.fill}>
        <Animated.View style={[styles.layer, layerStyle]}>
          <ZoomableGallery
            photos={photos}
            index={index}
            onIndexChange={(next) => {
              // Updates the dots and the gallery here, then lets the owner move its own photos
              // along.
              setIndex(next);
              onImageIndexChange(next);
            }}
            onSwipeDown={requestCloseWithAnimation}
          />
          <View pointerEvents="box-none" style={[styles.bar, { top }]}>
            <CAction
              accessibilityLabel={t('close')}
              noFeedback
              onPress={requestCloseWithAnimation}
              style={styles.close}
            >
              <CloseIcon width={24} height={24} />
            </CAction>
          </View>
          <PhotoDots
            index={index}
            count={photos.length}
            size={8}
            color="rgba(255, 255, 255, 0.4)"
            currentColor="#FFF"
            bottom={50}
          />
        </Animated.View>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: { flex: 1, alignItems: 'center', backgroundColor: '#000' },
  bar: { position: 'absolute', left: 8, height: 46 },
  close: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});
