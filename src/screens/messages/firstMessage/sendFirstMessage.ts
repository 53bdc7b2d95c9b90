import { messagesApi } from '@/api/endpoints/messages';
import type { SendMessageReply } from '@/api/endpoints/SendMessageForm';
import { readAddressee, type Reloaded } from '@/api/readAddressee';
import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { Addressee } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { getUserId } from '@/store/userSlice';

/** An `isUnsent` text has yet to go out, in the conversation that is named. */
export type FirstMessageReply = SendMessageReply & Reloaded & { isUnsent?: boolean };
type Outcome = { data?: FirstMessageReply; error?: unknown };

/** How each person's last first message to a seller, or about an ad, ended; "unknown" until they have learned it. */
const endings = new Map<string, 'sent' | 'refused' | 'unknown'>();

/**
 * Sends a first message, unless an earlier one has begun a conversation. The reply names one that takes the form's place,
 * if `isFormThere` still. A text that has come back (`isRetry`) may have arrived, too, when the app ended.
 */
export const sendFirstMessage =
  (params: Addressee, body: FormData, isFormThere: () => boolean, isRetry: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Outcome> => {
    const name = JSON.stringify([getUserId(getState().user), params]);
    const { uid: userId, id: itemId } = params;

    const findConversation = async (): Promise<Outcome> => {
      const { data, error } = await dispatch(readAddressee({ userId, itemId }));
      // Beside an error stands what an earlier reading told.
      if (error) return { error };
      const { conversation_sid, user }: Reloaded = data ?? {};
      if (conversation_sid && isFormThere()) endings.set(name, 'sent');
      return { data: { conversation_sid, user } };
    };

    if (isRetry && !endings.has(name)) endings.set(name, 'unknown');
    const last = endings.get(name);
    // What is written on a seller's page begins another conversation each time.
    if (last === 'unknown' || (last === 'sent' && userId === undefined)) {
      const { data, error } = await findConversation();
      if (error) return { error };
      if (data?.conversation_sid) return { data: { ...data, isUnsent: last === 'sent' } };
    }
    const answer = await dispatch(messagesApi.endpoints.messageSend.initiate({ params, body }, { track: false }));
    const { message, errors } = answer.data ?? {};
    const isRefused = !!readErrors(errors).length || !!refusalOf(answer.data);
    endings.set(name, isRefused ? 'refused' : message ? 'sent' : 'unknown');
    if (isRefused || message) return answer;
    const found = await findConversation();
    return found.data?.conversation_sid ? found : answer;
  };
