import { useEffect, useRef } from 'react';
import type { ViewProps } from 'react-native';
import { isFocusedByKeys } from '@/platform/isFocusedByKeys';
import { isWindowLeft } from '@/platform/isWindowLeft';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSearchActive, setShowSearchContent } from '@/store/searchSlice';

/**
 * `isTyping`: whether people are in the search field. Going on to the buttons or suggestions by Tab doesn't end it.
 * Spread `around` on the views that contain all these.
 */
export function useTyping() {
  const dispatch = useAppDispatch();
  const isTyping = useAppSelector(({ search }) => search.searchActive);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Delayed: screen readers don't announce a field if everything around it changes as it takes the focus. */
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
    onBlur: (event) => {
      if (!isWindowLeft(event)) change(false);
    },
  };
  return { isTyping, startTyping: () => change(true), around };
}
