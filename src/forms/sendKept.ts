import { isAccepted } from '@/api/refusalOf';
import type { Outcome, ServerReply } from '@/api/replies';
import { writingAccepted } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';

/**
 * Sends what `useKeptState` keeps under `key`, and then removes it if the server has accepted it. What people have
 * written since stays.
 */
export const sendKept =
  <Reply extends Pick<ServerReply, 'message'>>(key: string | undefined, post: () => PromiseLike<Outcome<Reply>>) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const written = key === undefined ? undefined : getState().outbox.unsent[key];
    const answer = await post();
    if (key !== undefined && isAccepted(answer.data)) dispatch(writingAccepted([key, written]));
    return answer;
  };
