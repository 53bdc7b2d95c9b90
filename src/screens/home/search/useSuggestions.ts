/*
 * Asks for suggestions when the text changes or the field becomes active, and returns the newest
 * list so far. Requests are numbered because replies can overtake each other.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { searchApi } from '@/api/endpoints/search';
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import { useAppDispatch } from '@/store/hooks';

/** The server's suggestions for a text. The old ones stay until the new ones have come. */
export function useSuggestions(term: string, isActive: boolean) {
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState<{ order: number; list: SearchEntry[] }>({ order: 0, list: [] });
  const count = useRef(0);

  const ask = useEffectEvent(async () => {
    const order = ++count.current;
    const request = searchApi.endpoints.getAutocomplete.initiate({ term }, { subscribe: false, forceRefetch: true });
    const { data } = await dispatch(request);
    // If reply 3 comes before reply 2, the latter is dropped. A failed request has no data and
    // leaves the list as it is.
    if (data) setShown((last) => (order > last.order ? { order, list: data } : last));
  });

  useEffect(() => {
    if (isActive) ask();
  }, [isActive, term]);

  return shown.list;
}
