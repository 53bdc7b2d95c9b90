import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useRef } from 'react';
import { useScrollRest } from '@/platform/useScrollRest';
import type { ScrollEvent } from '@/frames/ScrollEvent';
import { getSnapTarget } from './headerRules';

/** After a pause a scroll is another movement, with a start of its own. */
const PAUSE = 150;
const SAME_SNAP = 250;

/** Leaves the header either open or shrunk, by properties for the list whose scrolling shrinks it. */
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

  /** For a scroll that begins on the header itself: it would end there, too. */
  const scrollHeader = (by: number) => {
    if (scroll.current.offset < phase2End) snapTo(by > 0 ? phase2End : 0);
  };

  return { scrollHeader, listProps: { onScroll, onScrollBeginDrag: startAfresh, ...useScrollRest(list, rest) } };
}
