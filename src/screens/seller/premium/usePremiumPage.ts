import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { useFrameSize } from '@/ui/useFrameSize';
import { getPhase2End } from './headerRules';
import { useSnapping } from './useSnapping';

/** In ms: by then, the list has scrolled to make room for the search field. */
const OPENING_SEARCH = 600;

/** Connects the header of a business's page with its list of ads. */
export function usePremiumPage(showSearch: boolean) {
  const { height } = useFrameSize();
  const { tabBarHeight } = useTabBar();
  const { scrollYShared } = useNavBar();
  const list = useRef<FlashListRef<ItemCardData>>(null);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [isSearchMode, setIsSearchMode] = useState(false);
  const [isOpeningSearch, setIsOpeningSearch] = useState(false);
  const phase2End = getPhase2End(headerHeight);
  const { scrollHeader, listProps } = useSnapping(list, phase2End);

  // A new width changes the header's height: a collapsed header stays collapsed, above the same ads.
  const lastPhase2End = useRef(phase2End);
  useEffect(() => {
    const offset = scrollYShared.get();
    const isCollapsed = offset >= lastPhase2End.current;
    if (isCollapsed)
      list.current?.scrollToOffset({ offset: offset + phase2End - lastPhase2End.current, animated: false });
    lastPhase2End.current = phase2End;
  }, [phase2End, scrollYShared]);

  if (isSearchMode && !showSearch) setIsSearchMode(false);

  useEffect(() => {
    if (!isOpeningSearch) return;
    const timer = setTimeout(() => setIsOpeningSearch(false), OPENING_SEARCH);
    return () => clearTimeout(timer);
  }, [isOpeningSearch]);

  const openSearch = () => {
    if (!showSearch) return;
    setIsOpeningSearch(true);
    setIsSearchMode(true);
    if (scrollYShared.get() < phase2End) list.current?.scrollToOffset({ offset: phase2End, animated: true });
  };

  return {
    headerHeight,
    missing: Math.max(0, headerHeight - height),
    setHeaderHeight,
    scrollHeader,
    isSearchMode,
    openSearch,
    closeSearch: () => setIsSearchMode(false),
    listProps: {
      ...listProps,
      ref: list,
      // The results of a new search show from this offset on, where the header is collapsed.
      start: phase2End,
      // One event for each frame, since these events move the header.
      scrollEventThrottle: 1,
      // Opening the search scrolls the list, which must not close the keyboard.
      keyboardDismissMode: isOpeningSearch ? 'none' : 'on-drag',
      // Long enough that the header can collapse.
      minHeight: height + phase2End + tabBarHeight + 20,
    } as const,
  };
}
