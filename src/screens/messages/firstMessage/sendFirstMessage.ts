import { messagesApi } from '@/api/endpoints/messages';
import type { SendMessageReply } from '@/api/endpoints/SendMessageForm';
import { readAddressee, type Reloaded } from '@/api/readAddressee';
import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import type { AppDispatch } from '@/store/store';

/** An `isUnsent` text has yet to go out, in the conversation that is named. */
export type FirstMessageReply = SendMessageReply & Reloaded & { isUnsent?: boolean };
type Outcome = { data?: FirstMessageReply; error?: unknown };

/** Whether the last first message to each has begun a conversation; "maybe" until the person has learned how it ended. */
const begun = new Map<string, 'yes' | 'maybe' | 'no'>();

/**
 * Sends a first message, unless an earlier one has begun a conversation. The reply names one that takes the form's place,
 * if `isFormThere` still. A text that has come back (`isRetry`) may have arrived, too, when the app ended.
 */
export const sendFirstMessage =
  (params: { id: Id; uid?: Id }, body: FormData, isFormThere: () => boolean, isRetry: boolean) =>
  async (dispatch: AppDispatch): Promise<Outcome> => {
    const name = JSON.stringify(params);
    const { uid: userId, id: itemId } = params;
    // What is written on a seller's page begins another each time.
    const ifBegun = userId === undefined ? 'yes' : 'no';

    const findConversation = async (): Promise<Outcome> => {
      const { data, error } = await dispatch(readAddressee({ userId, itemId }));
      // Beside it stands what an earlier reading told.
      if (error) return { error };
      const { conversation_sid, user }: Reloaded = data ?? {};
      if (conversation_sid) begun.set(name, isFormThere() ? ifBegun : 'maybe');
      return { data: { conversation_sid, user } };
    };

    const earlier = begun.get(name) ?? (isRetry ? 'maybe' : 'no');
    begun.set(name, earlier);
    if (earlier !== 'no') {
      const { data, error } = await findConversation();
      if (error) return { error };
      if (data?.conversation_sid) return { data: { ...data, isUnsent: earlier === 'yes' } };
    }
    const answer = await dispatch(messagesApi.endpoints.messageSend.initiate({ params, body }, { track: false }));
    const { message, errors } = answer.data ?? {};
    const isRefused = !!readErrors(errors).length || !!refusalOf(answer.data);
    if (message || isRefused) {
      begun.set(name, isRefused ? 'no' : ifBegun);
      return answer;
    }
    begun.set(name, 'maybe');
    const found = await findConversation();
    return found.data?.conversation_sid ? found : answer;
  };
