/*
 * Keeps a single request object, filters plus a page number, and derives from it both the query
 * and the loading flags. A change of filters starts again at page 1, and loading more raises the
 * page by one. The categories sit in state of their own, so they outlast a reply that lacks them.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { DirectoryCategories } from '@/api/endpoints/BusinessDirectory';
import { useGetBusinessDirectorQuery } from '@/api/endpoints/search';
import type { Id } from '@/api/replies';
import { layoutAnimate } from '@/common/layoutAnimate';

export type DirectoryFilters = { q?: string; c?: Id };

/** The businesses that match a text and a category, page by page. */
export function useBusinessDirectory() {
  const [request, setRequest] = useState<DirectoryFilters & { pg: number }>({ pg: 1 });
  const [categoryList, setCategoryList] = useState<DirectoryCategories>();
  const { data, originalArgs, fulfilledTimeStamp, isFetching, isError, refetch } = useGetBusinessDirectorQuery(
    request,
    { refetchOnMountOrArgChange: true },
  );
  const { pg, ...filterParams } = request;
  // Compared as text, so a new object with equal content counts as the same request. They differ
  // while the entry still belongs to an earlier request.
  const isAsked = JSON.stringify(originalArgs) === JSON.stringify(request);
  const isUnderWay = isFetching || !isAsked;

  // All requests share one cache entry, which sends no second one beside the one under way.
  const askAgain = useEffectEvent(refetch);
  useEffect(() => {
    if (!isFetching && !isAsked) askAgain();
  }, [isFetching, isAsked]);

  const fadeIn = useEffectEvent(() => pg === 1 && layoutAnimate());
  useEffect(() => {
    fadeIn();
  }, [fulfilledTimeStamp]);

  // Later pages may come without the categories.
  if (data?.categoryList && data.categoryList !== categoryList) setCategoryList(data.categoryList);

  return {
    data,
    filterParams,
    categoryList,
    isLoading: isFetching && !data,
    isSearching: isUnderWay && pg === 1,
    isLoadingMore: isUnderWay && pg > 1,
    hasFailed: isError,
    retry: refetch,
    updateFilterParams: (filters: DirectoryFilters) => setRequest({ ...filterParams, ...filters, pg: 1 }),
    fetchMoreData: () => {
      // The end of a list may be reported repeatedly. While page 2 is under way, further calls
      // change nothing, so page 3 isn't asked for too early.
      if (!data?.isLastPage && !isUnderWay && !isError) setRequest({ ...request, pg: pg + 1 });
    },
  };
}
