import { useEffect } from 'react';
import { store } from '@/store/store';

/** Once the first screen stands, finds out what became of the replies that the last run of the app left. */
export function useLastReplies(isSettled: boolean) {
  useEffect(() => {
    if (!isSettled || !store.getState().outbox.replies.length) return;
    import('@/screens/messages/conversation/settleReplies')
      .then(({ settleLastRun }) => store.dispatch(settleLastRun()))
      .catch(() => {});
  }, [isSettled]);
}
