import type { CarouselPanGesture } from 'react-native-reanimated-carousel';

/** For a carousel in a scrolling page: leaves vertical swipes to the page. */
export function leaveScrolling(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
  gesture.config.touchAction = 'pan-y';
}
