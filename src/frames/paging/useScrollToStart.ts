import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useLayoutEffect, useRef } from 'react';

/**
 * Another order or filter is read from its first row on: with the reply, a list that stands further down goes there. So
 * does one without rows, wherever it stands: what says so may lie below the screen.
 */
export function useScrollToStart<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  { isSearching, isEmpty, start }: { isSearching: boolean; isEmpty: boolean; start: number },
) {
  const wasSearching = useRef(isSearching);

  useLayoutEffect(() => {
    const hasArrived = wasSearching.current && !isSearching;
    wasSearching.current = isSearching;
    if (!hasArrived || !list.current) return;
    if (isEmpty || list.current.getAbsoluteLastScrollOffset() > start)
      list.current.scrollToOffset({ offset: start, animated: false });
  }, [list, isSearching, isEmpty, start]);
}
