/** What a query hook returns. For a lazy query: its state, with a `refetch` that sends it again. */
export type RequestState<Data> = {
  data?: Data | null;
  error?: unknown;
  isFetching?: boolean;
  isUninitialized?: boolean;
  refetch: () => unknown;
};

/** An empty reply counts as a failed request: there is nothing to show, and asking again may help. */
export function getRequestStage<Data>(
  { data, error, isFetching, isUninitialized }: RequestState<Data>,
  keepsContent = true,
): 'loading' | 'failed' | { data: Data } {
  if (data !== undefined && data !== null && (keepsContent || !error)) return { data };
  return isFetching || isUninitialized ? 'loading' : 'failed';
}
