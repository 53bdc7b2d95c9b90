import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useRef } from 'react';
import { useScrollRest } from '@/platform/useScrollRest';
import type { ScrollEvent } from '@/frames/ScrollEvent';
import { getSnapTarget } from './headerRules';

/** In ms: after such a pause, a scroll counts as a new movement. */
const PAUSE = 150;
const SAME_SNAP = 250;

/** Lets the header rest only open or collapsed. Returns properties for the list. */
export function useSnapping<Row>(list: RefObject<FlashListRef<Row> | null>, phase2End: number) {
  const scroll = useRef({ offset: 0, time: 0, start: 0 });
  const lastSnap = useRef<{ target?: number; time: number }>({ time: 0 });

  const onScroll = ({ nativeEvent }: ScrollEvent) => {
    const { offset, time, start } = scroll.current;
    const now = performance.now();
    const y = nativeEvent?.contentOffset?.y ?? offset;
    scroll.current = { offset: y, time: now, start: now - time > PAUSE ? offset : start };
  };

  const startAfresh = () => {
    scroll.current.time = 0;
  };

  const snapTo = (target: number) => {
    const { target: lastTarget, time } = lastSnap.current;
    const now = performance.now();
    if (target === lastTarget && now - time < SAME_SNAP) return;
    lastSnap.current = { target, time: now };
    requestAnimationFrame(() => list.current?.scrollToOffset({ offset: target, animated: true }));
  };

  const rest = (offset: number) => {
    const target = getSnapTarget(offset, scroll.current.start, phase2End);
    scroll.current = { offset, time: 0, start: offset };
    if (target !== undefined) snapTo(target);
  };

  /** For scrolls over the header's buttons, which don't reach the list in browsers: snaps at once. */
  const scrollHeader = (by: number) => {
    if (scroll.current.offset < phase2End) snapTo(by > 0 ? phase2End : 0);
  };

  return { scrollHeader, listProps: { onScroll, onScrollBeginDrag: startAfresh, ...useScrollRest(list, rest) } };
}
