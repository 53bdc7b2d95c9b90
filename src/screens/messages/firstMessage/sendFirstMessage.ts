import { messagesApi } from '@/api/endpoints/messages';
import type { SendMessageReply } from '@/api/endpoints/SendMessageForm';
import { readAddressee, type Reloaded } from '@/api/readAddressee';
import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import type { AppDispatch } from '@/store/store';

type Outcome = { data?: SendMessageReply & Reloaded; error?: unknown };

/** Whether the last first message to each got no answer: it may have begun a conversation all the same. */
const unsettled = new Map<string, boolean>();

/**
 * Sends a first message, unless an earlier one has begun a conversation. The reply names one that takes the form's place,
 * if `isFormThere` still. A text that has come back (`isRetry`) may have arrived, too, when the app ended.
 */
export const sendFirstMessage =
  (params: { id: Id; uid?: Id }, body: FormData, isFormThere: () => boolean, isRetry: boolean) =>
  async (dispatch: AppDispatch): Promise<Outcome> => {
    const name = JSON.stringify(params);
    const findConversation = async (): Promise<Outcome> => {
      const { uid: userId, id: itemId } = params;
      const { data, error } = await dispatch(readAddressee({ userId, itemId }));
      const { conversation_sid, user }: Reloaded = data ?? {};
      if (conversation_sid && isFormThere()) unsettled.set(name, false);
      return error ? { error } : { data: { conversation_sid, user } };
    };

    if (unsettled.get(name) ?? isRetry) {
      const found = await findConversation();
      if (found.error || found.data?.conversation_sid) return found;
    }
    const answer = await dispatch(messagesApi.endpoints.messageSend.initiate({ params, body }, { track: false }));
    const { message, errors } = answer.data ?? {};
    if (message || readErrors(errors).length || refusalOf(answer.data)) {
      unsettled.set(name, false);
      return answer;
    }
    unsettled.set(name, true);
    const found = await findConversation();
    return found.data?.conversation_sid ? found : answer;
  };
