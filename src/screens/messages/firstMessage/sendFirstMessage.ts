import { messagesApi } from '@/api/endpoints/messages';
import type { SendMessageReply } from '@/api/endpoints/SendMessageForm';
import { reloadAddressee, type Reloaded } from '@/api/reloadAddressee';
import { isRefusal } from '@/api/refusalOf';
import type { Id, Outcome } from '@/api/replies';
import type { Addressee } from '@/store/outboxSlice';
import type { AppDispatch } from '@/store/store';

/** `isUnsent`: the text still has to be sent, in the conversation `conversation_sid`. */
export type FirstMessageReply = SendMessageReply & Reloaded & { isUnsent?: boolean };

/** The ads that people have written about since the app started. A cached ad may not name its conversation yet. */
const writtenAbout = new Set<Id>();

/**
 * Sends a first message. If an earlier one has started a conversation, returns that instead. `mayHaveArrived`: an
 * earlier try got no answer.
 */
export const sendFirstMessage =
  (params: Addressee, body: FormData, mayHaveArrived = false) =>
  async (dispatch: AppDispatch): Promise<Outcome<FirstMessageReply>> => {
    const { uid: userId, id: itemId } = params;

    const findConversation = async (): Promise<Outcome<FirstMessageReply>> => {
      const { data, error } = await dispatch(reloadAddressee({ userId, itemId }));
      // After an error, `data` is an older reply.
      if (error) return { error };
      const { conversation_sid, user }: Reloaded = data ?? {};
      return { data: { conversation_sid, user } };
    };

    if (mayHaveArrived || writtenAbout.has(itemId)) {
      const { data, error } = await findConversation();
      if (error) return { error };
      if (data?.conversation_sid) return { data: { ...data, isUnsent: !mayHaveArrived } };
    }
    const answer = await dispatch(messagesApi.endpoints.messageSend.initiate({ params, body }, { track: false }));
    if (isRefusal(answer.data)) return answer;
    if (answer.data?.message) {
      // From a seller's page, each first message starts a new conversation.
      if (userId === undefined) writtenAbout.add(itemId);
      return answer;
    }
    const found = await findConversation();
    return found.data?.conversation_sid ? found : answer;
  };
