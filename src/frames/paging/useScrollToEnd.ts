import { useRef } from 'react';
import type { ScrollEvent } from '../ScrollEvent';

/** How close to its end a list loads more, in heights of its visible part. */
const THRESHOLD = 0.7;
/** In ms: after such a pause, a scroll counts as a new movement. */
const PAUSE = 200;

type List = { awaitsScroll: boolean; loadMore: (hasScrolled: boolean) => void };

/**
 * Retries a page that was empty or failed, once for each scroll towards the end. `onEndReached` would do so without a
 * scroll, whenever the list's footer changes.
 */
export function useScrollToEnd({ awaitsScroll, loadMore }: List) {
  const last = useRef({ offset: 0, time: 0, isNewMove: false });

  const watchScroll = ({ nativeEvent }: ScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent ?? {};
    const { offset, time, isNewMove } = last.current;
    const y = contentOffset?.y ?? 0;
    const now = performance.now();
    const isDue = awaitsScroll && (isNewMove || now - time > PAUSE);
    const isDown = y > offset;
    const visible = layoutMeasurement?.height ?? 0;
    const isNearEnd = y + visible * (1 + THRESHOLD) >= (contentSize?.height ?? 0);
    const asks = isDue && isDown && isNearEnd;
    last.current = { offset: y, time: now, isNewMove: isDue && !asks };
    if (asks) loadMore(true);
  };

  return { watchScroll, threshold: THRESHOLD };
}
