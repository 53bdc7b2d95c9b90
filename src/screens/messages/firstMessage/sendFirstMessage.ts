import { messagesApi } from '@/api/endpoints/messages';
import type { SendMessageReply } from '@/api/endpoints/SendMessageForm';
import { readAddressee, type Reloaded } from '@/api/readAddressee';
import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import type { AppDispatch } from '@/store/store';

type Outcome = { data?: SendMessageReply & Reloaded; error?: unknown };

/** Whose last first message got no answer: it may have begun a conversation all the same. */
const unsettled = new Set<string>();

/**
 * Sends a first message, unless an earlier one has begun a conversation. The reply names one that takes the form's place,
 * if `isFormThere` still.
 */
export const sendFirstMessage =
  (params: { id: Id; uid?: Id }, body: FormData, isFormThere: () => boolean) =>
  async (dispatch: AppDispatch): Promise<Outcome> => {
    const name = JSON.stringify(params);
    const findConversation = async (): Promise<Outcome> => {
      const { uid: userId, id: itemId } = params;
      const { data, error } = await dispatch(readAddressee({ userId, itemId }));
      const { conversation_sid, user }: Reloaded = data ?? {};
      if (conversation_sid && isFormThere()) unsettled.delete(name);
      return error ? { error } : { data: { conversation_sid, user } };
    };

    if (unsettled.has(name)) {
      const found = await findConversation();
      if (found.error || found.data?.conversation_sid) return found;
    }
    const answer = await dispatch(messagesApi.endpoints.messageSend.initiate({ params, body }, { track: false }));
    const { message, errors } = answer.data ?? {};
    if (message || readErrors(errors).length || refusalOf(answer.data)) {
      unsettled.delete(name);
      return answer;
    }
    unsettled.add(name);
    const found = await findConversation();
    return found.data?.conversation_sid ? found : answer;
  };
