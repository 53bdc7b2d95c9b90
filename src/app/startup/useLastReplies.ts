import { useEffect } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { settleLastRun } from '@/store/settleReplies';

/** Once the first screen stands, finds out what became of the messages, also first ones, that the last run left. */
export function useLastReplies(isSettled: boolean) {
  const dispatch = useAppDispatch();

  useEffect(() => {
    if (isSettled) dispatch(settleLastRun());
  }, [dispatch, isSettled]);
}
