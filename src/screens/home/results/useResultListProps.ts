/*
 * Builds the scrolling props that the lists share, from the bar heights and the paging state. It
 * holds no state, and the callbacks pass through unchanged.
 */
import { Platform } from 'react-native';
import { FollowedScrollView } from '@/frames/FollowedScrollView';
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
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();

  // The next page is asked for 0.7 of a visible length before the end. On Android the refresh
  // spinner sits 45 lower: under a header of 100 it starts at 145.
  return {
    contentContainerStyle: { paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight },
    drawDistance: 250,
    scrollEventThrottle: 32,
    renderScrollComponent: FollowedScrollView,
    onEndReached: handleLoadMore,
    onEndReachedThreshold: 0.7,
    refreshing: isRefreshing,
    onRefresh: handleRefresh,
    progressViewOffset: largeHeaderHeight + (Platform.OS === 'android' ? 45 : 0),
  };
}
