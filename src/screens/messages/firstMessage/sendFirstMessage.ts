import { messagesApi } from '@/api/endpoints/messages';
import type { SendMessageReply } from '@/api/endpoints/SendMessageForm';
import { reloadAddressee, type Reloaded } from '@/api/reloadAddressee';
import { isRefusal } from '@/api/refusalOf';
import type { Addressee } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { getUserId } from '@/store/userSlice';

/** `isUnsent`: the text still has to be sent, in the conversation `conversation_sid`. */
export type FirstMessageReply = SendMessageReply & Reloaded & { isUnsent?: boolean };
type Outcome = { data?: FirstMessageReply; error?: unknown };

/**
 * How a person's latest first message to a seller, or about an ad, ended. "unknown": no answer came, and the form
 * hasn't opened its conversation yet.
 */
const endings = new Map<string, 'sent' | 'refused' | 'unknown'>();

/**
 * Sends a first message. If an earlier one has started a conversation, returns that instead. `isFormThere`: whether the
 * form is still open. `isRetry`: an earlier try was interrupted, so the text may have arrived.
 */
export const sendFirstMessage =
  (params: Addressee, body: FormData, isFormThere: () => boolean, isRetry: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Outcome> => {
    const name = JSON.stringify([getUserId(getState().user), params]);
    const { uid: userId, id: itemId } = params;

    const findConversation = async (): Promise<Outcome> => {
      const { data, error } = await dispatch(reloadAddressee({ userId, itemId }));
      // After an error, `data` is an older reply.
      if (error) return { error };
      const { conversation_sid, user }: Reloaded = data ?? {};
      if (conversation_sid && isFormThere()) endings.set(name, 'sent');
      return { data: { conversation_sid, user } };
    };

    if (isRetry && !endings.has(name)) endings.set(name, 'unknown');
    const last = endings.get(name);
    // From a seller's page, each first message starts a new conversation.
    if (last === 'unknown' || (last === 'sent' && userId === undefined)) {
      const { data, error } = await findConversation();
      if (error) return { error };
      if (data?.conversation_sid) return { data: { ...data, isUnsent: last === 'sent' } };
    }
    const answer = await dispatch(messagesApi.endpoints.messageSend.initiate({ params, body }, { track: false }));
    const { message } = answer.data ?? {};
    const isRefused = isRefusal(answer.data);
    endings.set(name, isRefused ? 'refused' : message ? 'sent' : 'unknown');
    if (isRefused || message) return answer;
    const found = await findConversation();
    return found.data?.conversation_sid ? found : answer;
  };
