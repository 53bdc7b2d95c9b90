import { useEffect } from 'react';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useAppDispatch } from '@/store/hooks';
import { settleLastRun } from '@/store/settleReplies';

/**
 * Once the first screen stands and somebody is signed in, finds out what became of the messages, also first ones, that the
 * last run left, or a session that the server ended.
 */
export function useLastReplies(isSettled: boolean) {
  const dispatch = useAppDispatch();
  const isDue = useIsLoggedIn() && isSettled;

  useEffect(() => {
    if (isDue) dispatch(settleLastRun());
  }, [dispatch, isDue]);
}
