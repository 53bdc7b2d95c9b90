import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootReducer';
import { type CurrentSearch, type FilterValues, showSearch } from '@/store/searchSlice';

/** The value as it was when `follows` was last true. */
function useLast<Value>(value: Value, follows: boolean) {
  const [last, setLast] = useState(value);
  if (follows && last !== value) setLast(value);
  return follows ? value : last;
}

/** The store holds only the search in front: each results screen keeps its own, and restores it on return. */
export function useOwnSearch(routeKey: string, isFocused: boolean) {
  const store = useStore<RootState>();
  const owner = useAppSelector(({ search }) => search.owner);
  const isCurrent = owner === routeKey;
  const filterValues = useLast(
    useAppSelector(({ search }) => search.filterValues),
    isCurrent,
  );
  const language = useLast(
    useAppSelector(({ user }) => getLanguageIndex(user.language)),
    isCurrent,
  );
  const own = useRef<CurrentSearch>(store.getState().search);

  useEffect(
    () =>
      store.subscribe(() => {
        const { search } = store.getState();
        if (search.owner === routeKey) own.current = search;
      }),
    [store, routeKey],
  );

  useEffect(() => {
    if (!isFocused || isCurrent) return;
    const search = owner === null ? store.getState().search : own.current;
    store.dispatch(showSearch({ ...search, owner: routeKey }));
  }, [store, routeKey, isFocused, isCurrent, owner]);

  return {
    filterValues,
    language,
    /** Changes this screen's search, also behind another screen; ignored if its filters have changed since `asked`. */
    change: (asked: FilterValues | null, part: Partial<CurrentSearch>) => {
      if (own.current.filterValues !== asked) return;
      own.current = { ...own.current, ...part };
      if (store.getState().search.owner === routeKey) store.dispatch(showSearch(own.current));
    },
  };
}
