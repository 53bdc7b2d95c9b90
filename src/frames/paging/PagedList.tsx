import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, type RefObject, useRef } from 'react';
import { type FlatListProps, Platform } from 'react-native';
import { FollowedScrollView } from '../FollowedScrollView';
import { Loading } from '../Loading';
import { LoadingMore } from '../LoadingMore';
import { PullToRefresh } from '../PullToRefresh';
import { RequestContent } from '../RequestContent';
import { RequestPage } from '../RequestPage';
import type { ScrollEvent } from '../ScrollEvent';
import { TitledPage, type TitledPageProps } from '../TitledPage';
import { useFollowedScroll } from '../useFollowedScroll';
import { useNavBar } from '../useNavBar';
import { useTabBar } from '../useTabBar';
import type { ListPage, RowOf } from './pagingRules';
import type { PagedListState } from './usePagedList';
import { useScrollToEnd } from './useScrollToEnd';
import { useScrollToStart } from './useScrollToStart';

type Row<Item> = { item: Item; index: number };

/** The props that every kind of list takes. */
type ListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> & {
  data: Item[];
  renderItem: (row: Row<Item>) => ReactElement | null;
};

type PagedListProps<Page extends ListPage> = Pick<
  FlashListProps<RowOf<Page>>,
  | 'numColumns'
  | 'getItemType'
  | 'ItemSeparatorComponent'
  | 'extraData'
  | 'contentContainerStyle'
  | 'keyboardDismissMode'
  | 'scrollEventThrottle'
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'onMomentumScrollEnd'
  | 'onEndReachedThreshold'
> & {
  ref?: RefObject<FlashListRef<RowOf<Page>> | null>;
  onScroll?: (event: ScrollEvent) => void;
  list: PagedListState<Page>;
  renderItem: (row: Row<RowOf<Page>>) => ReactElement | null;
  /** The props of the page around the list; false for a list inside a page that already has a bar. */
  bar?: Omit<TitledPageProps, 'children'> | false;
  header?: ReactElement;
  /** In place of the rows when there are none. */
  empty?: ReactElement;
  /** Shown in place of the whole list, such as the server's message; `first` is the newest page 1. */
  noticeOf?: (first: Page) => ReactNode;
  loading?: ReactNode;
  canRefresh?: boolean;
  /** The offset that the list scrolls back to after a new search or filter, so that a header can stay collapsed. */
  start?: number;
  /** Padding in addition to the height of the bars. */
  room?: { top?: number; bottom?: number };
  /** Another kind of list, such as a `SwipeableList`. */
  renderList?: (props: ListProps<RowOf<Page>>) => ReactElement;
  /** Drawn over the list, such as its sheets. */
  children?: ReactNode;
};

/** A paged list in all its states, with room for the bars, pull to refresh, and a spinner while the next page loads. */
export function PagedList<Page extends ListPage>({
  ref,
  list,
  renderItem,
  bar = {},
  header,
  empty,
  noticeOf = () => null,
  loading,
  canRefresh = true,
  start = 0,
  room = {},
  renderList,
  onScroll,
  children,
  ...props
}: PagedListProps<Page>) {
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const ownRef = useRef<FlashListRef<RowOf<Page>>>(null);
  const listRef = ref ?? ownRef;
  useScrollToStart(listRef, { isSearching: list.isSearching, isEmpty: !list.rows.length, start });
  const { watchScroll, threshold } = useScrollToEnd(list);
  const scroll = (event: ScrollEvent) => {
    watchScroll(event);
    onScroll?.(event);
  };
  const followScroll = useFollowedScroll(scroll);
  const top = largeHeaderHeight + (room.top ?? 0);

  const common = {
    data: list.rows,
    keyExtractor: list.keyExtractor,
    renderItem,
    ListHeaderComponent: header,
    ListEmptyComponent: list.isSearching ? <Loading /> : empty,
    ListFooterComponent: <LoadingMore active={list.isLoadingMore} />,
    contentContainerStyle: { flexGrow: 1, paddingTop: top, paddingBottom: tabBarHeight + (room.bottom ?? 0) },
    onEndReached: () => list.loadMore(),
    onEndReachedThreshold: threshold,
    refreshControl: canRefresh ? (
      <PullToRefresh
        refreshing={list.isRefreshing}
        onRefresh={list.refresh}
        progressViewOffset={top + (Platform.OS === 'android' ? 45 : 0)}
      />
    ) : undefined,
    scrollEventThrottle: 16,
    keyboardShouldPersistTaps: 'handled',
    keyboardDismissMode: 'on-drag',
  } as const;

  const content = (
    <>
      {renderList ? (
        renderList({ ...common, onScroll: followScroll })
      ) : (
        <FlashList
          {...common}
          {...props}
          ref={listRef}
          // FlashList would otherwise keep the visible rows in place, and new rows at the top would stay out of sight.
          maintainVisibleContentPosition={{ disabled: true }}
          onScroll={scroll}
          renderScrollComponent={FollowedScrollView}
        />
      )}
      {children}
    </>
  );

  const isShown = !list.isLoading && !list.hasFailed;
  const states = {
    request: { data: isShown ? list : undefined, isFetching: list.isLoading, refetch: list.retry },
    loading,
    noticeOf: () => list.first && noticeOf(list.first),
  };
  if (!bar) return <RequestContent {...states}>{() => content}</RequestContent>;
  return (
    <RequestPage {...bar} rightComponent={undefined} {...states}>
      {() => <TitledPage {...bar}>{content}</TitledPage>}
    </RequestPage>
  );
}
