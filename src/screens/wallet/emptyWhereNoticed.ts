import type { ListPage } from '@/frames/paging/pagingRules';
import type { PagedListState } from '@/frames/paging/usePagedList';

/** A first page with a message stands for an empty list, whatever rows it has; it can still be pulled. */
export const emptyWhereNoticed = <Page extends ListPage & { message?: string }>(
  list: PagedListState<Page>,
): PagedListState<Page> => (list.first?.message ? { ...list, rows: [], loadMore: () => {} } : list);
