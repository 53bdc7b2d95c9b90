import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useLayoutEffect, useRef } from 'react';

/**
 * When another order or filter has loaded, a list that is scrolled further down goes back to its first row. Without
 * rows it always does: the notice for that may be out of sight.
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
