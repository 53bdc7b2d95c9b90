import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useLayoutEffect, useRef } from 'react';

/** Another order or filter is read from its first row on: with the reply, a list that stands further down goes there. */
export function useScrollToStart<Row>(list: RefObject<FlashListRef<Row> | null>, isSearching: boolean, start: number) {
  const wasSearching = useRef(isSearching);

  useLayoutEffect(() => {
    const hasArrived = wasSearching.current && !isSearching;
    wasSearching.current = isSearching;
    if (!hasArrived || !list.current || list.current.getAbsoluteLastScrollOffset() <= start) return;
    list.current.scrollToOffset({ offset: start, animated: false });
  }, [list, isSearching, start]);
}
