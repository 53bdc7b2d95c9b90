import type { ScrollEvent } from './ScrollEvent';

const NEAR_TOP = 10;
const NEAR_END = 20;
const UPWARD_SCROLL = 10;

/** `distance` counts from the last change of direction; it is negative while scrolling up. */
type ScrollTrack = { offset: number; distance: number };

/** Evaluates one scroll event. It brings the tab bar back near either end, and on the way up. */
export function trackScroll(track: ScrollTrack, { nativeEvent }: ScrollEvent): ScrollTrack & { showsTabBar: boolean } {
  const { contentOffset, layoutMeasurement, contentSize } = nativeEvent ?? {};
  const offset = contentOffset?.y;
  if (offset === undefined || !layoutMeasurement || !contentSize) return { ...track, showsTabBar: false };

  const delta = offset - track.offset;
  const isDown = delta > 0;
  const hasTurned = isDown ? track.distance < 0 : track.distance > 0;
  const distance = hasTurned ? delta : track.distance + delta;
  const isNearEnd = layoutMeasurement.height + offset >= contentSize.height - NEAR_END;

  return { offset, distance, showsTabBar: isNearEnd || offset <= NEAR_TOP || (!isDown && distance < -UPWARD_SCROLL) };
}
