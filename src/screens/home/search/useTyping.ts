import { useEffect, useRef } from 'react';
import type { ViewProps } from 'react-native';
import { isFocusedByKeys } from '@/platform/isFocusedByKeys';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSearchActive, setShowSearchContent } from '@/store/searchSlice';

/**
 * Somebody types from when the field has the focus until it is lost. With keys it may also go on to the suggestions, and to
 * the buttons on the way there. Gives properties for the views that hold these.
 */
export function useTyping() {
  const dispatch = useAppDispatch();
  const isTyping = useAppSelector(({ search }) => search.searchActive);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Right after the focus has moved: a screen reader misses a field around which all changes at the same time. */
  const change = (next: boolean) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (next) dispatch(setShowSearchContent(true));
      dispatch(setSearchActive(next));
    });
  };

  const around: ViewProps = {
    onFocus: (event) => {
      if (isTyping && isFocusedByKeys(event)) clearTimeout(timer.current);
    },
    onBlur: () => change(false),
  };
  return { isTyping, startTyping: () => change(true), around };
}
