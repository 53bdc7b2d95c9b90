import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { useFrameSize } from '@/ui/useFrameSize';
import { getPhase2End } from './headerRules';
import { useSnapping } from './useSnapping';

/** How long the list takes at most to make room for the search field. */
const OPENING_SEARCH = 600;

/** What a business page's header and its ads have to do with each other. */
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

  // Another width brings another height: a header that has shrunk stays so, above the same ads.
  const lastPhase2End = useRef(phase2End);
  useEffect(() => {
    const offset = scrollYShared.get();
    const isShrunk = offset >= lastPhase2End.current;
    if (isShrunk) list.current?.scrollToOffset({ offset: offset + phase2End - lastPhase2End.current, animated: false });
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
      // Up to here a scroll shrinks the header.
      start: phase2End,
      // Every frame: the header moves with these events.
      scrollEventThrottle: 1,
      // The list's own scroll must not take the keyboard away again.
      keyboardDismissMode: isOpeningSearch ? 'none' : 'on-drag',
      // Every page is long enough for its header to shrink.
      minHeight: height + phase2End + tabBarHeight + 20,
    } as const,
  };
}
