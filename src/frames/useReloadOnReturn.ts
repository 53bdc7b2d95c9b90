import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useReturnToForeground } from './useReturnToForeground';

/** What a query hook returns. For a lazy query: its state, with a `refetch` that sends it again. */
type Request = {
  data?: unknown;
  error?: unknown;
  isFetching: boolean;
  isError: boolean;
  requestId?: string;
  refetch: () => { requestId: string };
};

/**
 * Reloads what the screen shows each time the app comes back to the front; with `isForAll` also behind other screens.
 * Phones are often offline for a moment then, so a failure isn't shown: the request keeps its earlier state.
 */
export function useReloadOnReturn<Read extends Request>(request: Read, { isForAll = false } = {}) {
  const isFocused = useIsFocused();
  const [quiet, setQuiet] = useState<{ requestId: string; error: unknown }>();
  const { data, isFetching, isError, requestId } = request;
  const isQuiet = !!quiet && requestId === quiet.requestId;
  const error = isQuiet && (isFetching || isError) ? quiet.error : request.error;

  const reloadQuietly = () => setQuiet({ requestId: request.refetch().requestId, error });

  useReturnToForeground(() => {
    // Without data the screen shows "Try again", and one request at a time is enough.
    if (data !== undefined && !isFetching && (isFocused || isForAll)) reloadQuietly();
  });

  return {
    ...request,
    error,
    /** Whether the newest request came from `reloadQuietly`. */
    isQuiet,
    reloadQuietly,
  };
}
