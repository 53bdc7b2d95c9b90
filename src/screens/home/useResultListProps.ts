/*
 * Builds the props that a result list takes over: the bar heights become its padding, and its
 * scroll events go to both bars.
 */
import { Platform } from 'react-native';
import type { ScrollEvent } from '@/frames/ScrollEvent';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';

export type PagedList = {
  isRefreshing: boolean;
  isLoadingMore: boolean;
  handleRefresh: () => void;
  handleLoadMore: () => void;
};

/** What the gallery and the section list have in common: room for the bars, paging and refreshing. */
export function useResultListProps({ isRefreshing, handleRefresh, handleLoadMore }: PagedList) {
  const { largeHeaderHeight, scrollNavbar } = useNavBar();
  const { tabBarHeight, scrollTabBar } = useTabBar();

  // The refresh indicator starts below the header: with a header of 100 the offset is 145 on
  // Android and 100 elsewhere.
  return {
    contentContainerStyle: { paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight },
    drawDistance: 250,
    scrollEventThrottle: 32,
    onScroll: (event: ScrollEvent) => {
      // An event without a numeric offset reaches neither bar, so both handlers can count on `y`.
      if (typeof event.nativeEvent?.contentOffset?.y !== 'number') return;
      scrollNavbar(event);
      scrollTabBar(event);
    },
    onEndReached: handleLoadMore,
    onEndReachedThreshold: 0.7,
    refreshing: isRefreshing,
    onRefresh: handleRefresh,
    progressViewOffset: largeHeaderHeight + (Platform.OS === 'android' ? 45 : 0),
  };
}
