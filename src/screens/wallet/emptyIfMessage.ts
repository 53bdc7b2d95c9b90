import type { ListPage } from '@/frames/paging/pagingRules';
import type { PagedListState } from '@/frames/paging/usePagedList';

/** A first page with a `message` makes the list empty, whatever rows it has. It can still be refreshed. */
export const emptyIfMessage = <Page extends ListPage & { message?: string }>(
  list: PagedListState<Page>,
): PagedListState<Page> => (list.first?.message ? { ...list, rows: [], loadMore: () => {} } : list);
