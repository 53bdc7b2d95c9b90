import { useRef } from 'react';
import type { ScrollEvent } from '../ScrollEvent';

/** How far before its end a list asks for more, in heights of what is visible. */
const THRESHOLD = 0.7;
/** A scroll after so long is another movement. */
const PAUSE = 200;

type List = { awaitsScroll: boolean; loadMore: (hasScrolled: boolean) => void };

/**
 * Asks again for a page that brought nothing, once for each movement towards the end. A list's own `onEndReached` would
 * do so by itself, whenever its foot appears or goes.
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
