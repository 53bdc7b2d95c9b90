import type { CarouselPanGesture } from 'react-native-reanimated-carousel';

/** For a carousel in a page or a list that scrolls: moves up and down are not its own. */
export function leaveScrolling(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
  gesture.config.touchAction = 'pan-y';
}
