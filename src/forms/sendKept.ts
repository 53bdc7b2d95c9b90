import { isAccepted } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';
import { writingAccepted } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';

type Outcome<Reply> = { data?: Reply; error?: unknown };

/**
 * Sends what `useKeptState` keeps under `key`, and removes it once the server has accepted it. What people have changed
 * since, or begun to write anew, stays.
 */
export const sendKept =
  <Reply extends Pick<ServerReply, 'message'>>(key: string | undefined, post: () => PromiseLike<Outcome<Reply>>) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const written = key === undefined ? undefined : getState().outbox.unsent[key];
    const answer = await post();
    if (key !== undefined && isAccepted(answer.data)) dispatch(writingAccepted([key, written]));
    return answer;
  };
