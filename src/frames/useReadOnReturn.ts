import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useReturnToForeground } from './useReturnToForeground';

/** What a query hook gives. For a lazy one: its state, with a `refetch` that asks again. */
type Request = {
  data?: unknown;
  error?: unknown;
  isFetching: boolean;
  isError: boolean;
  requestId?: string;
  refetch: () => { requestId: string };
};

/**
 * Reads what the screen in front shows anew each time the app comes back; `isForAll` also does so behind other screens. A
 * phone wakes before its line does, so a failure then isn't told: the request looks as it did before.
 */
export function useReadOnReturn<Read extends Request>(request: Read, { isForAll = false } = {}) {
  const isFocused = useIsFocused();
  const [quiet, setQuiet] = useState<{ requestId: string; error: unknown }>();
  const { data, isFetching, isError, requestId } = request;
  const isQuiet = !!quiet && requestId === quiet.requestId;
  const error = isQuiet && (isFetching || isError) ? quiet.error : request.error;

  const readQuietly = () => setQuiet({ requestId: request.refetch().requestId, error });

  useReturnToForeground(() => {
    // What never came has its "Try again", and what is under way needs no second one.
    if (data !== undefined && !isFetching && (isFocused || isForAll)) readQuietly();
  });

  return {
    ...request,
    error,
    /** Whether nobody had asked for the newest answer. */
    isQuiet,
    readQuietly,
  };
}
