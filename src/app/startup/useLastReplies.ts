import { useEffect } from 'react';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useAppDispatch } from '@/store/hooks';
import { settleLastRun } from '@/store/settleReplies';

/**
 * Once the first screen is drawn and the person is signed in, finds out what became of the replies and first messages
 * that were being sent when the app last closed, or when the server ended the session.
 */
export function useLastReplies(isSettled: boolean) {
  const dispatch = useAppDispatch();
  const isDue = useIsLoggedIn() && isSettled;

  useEffect(() => {
    if (isDue) dispatch(settleLastRun());
  }, [dispatch, isDue]);
}
