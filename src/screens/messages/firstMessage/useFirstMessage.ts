import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { readErrors } from '@/api/readErrors';
import { formRefusalOf, isRefusal } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import { sendKept } from '@/forms/sendKept';
import { useKeptState } from '@/forms/useKeptState';
import { replaceRoute } from '@/routing/openRoute';
import { whenInFront } from '@/routing/whenInFront';
import { useAppDispatch } from '@/store/hooks';
import {
  type Addressee,
  firstMessageEnded,
  type FirstMessageValues,
  firstMessageSent,
  getFirstMessageKey,
} from '@/store/outboxSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import type { RootState } from '@/store/rootReducer';
import { samePerson } from '@/store/sameSession';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { sendReply, settleReply } from '../conversation/sendReply';
import { type FirstMessageReply, sendFirstMessage } from './sendFirstMessage';

/** What people write in the form for a first message, and the function that sends it. */
export function useFirstMessage(addressee: Addressee, sellerName?: string) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useNavigation();
  const key = getFirstMessageKey(addressee);
  const [form, setForm] = useKeptState<FirstMessageValues>(key, {});
  const [confirmation, setConfirmation] = useState('');
  const isSending = useRef(false);
  const { text = '', mayHaveArrived } = form;

  const change = (part: FirstMessageValues) => setForm((current) => ({ ...current, ...part }));

  /**
   * Opens the conversation. `isUnsent`: the text is now sent there, as a reply. Otherwise it was sent as the first
   * message, and goes into the reply field if it didn't arrive.
   */
  const openConversation = (sid: Id, { user, isUnsent }: FirstMessageReply) => {
    const isSamePerson = samePerson(getState);
    const reply = { sid, name: user?.name, text };
    // A first message about an ad starts its conversation, so the text can't have been there before (`written: 0`).
    const begun = addressee.uid === undefined ? { ...reply, written: 0 } : reply;
    if (text.trim()) dispatch(isUnsent ? sendReply(reply) : settleReply(begun));
    // People who have closed the form may write the same again. "Send" then opens the conversation instead.
    setForm({ mayHaveArrived: true });
    whenInFront(navigation, () => {
      if (!isSamePerson()) return;
      setForm({});
      replaceRoute(navigation, 'MessageViewScreen', { message: { sid }, navigationTitle: user?.name });
    });
  };

  /** `fields`: the other fields of the form. */
  const send = async (fields: Record<string, string>) => {
    // The second of two quick taps may come before the loading veil.
    if (isSending.current) return;
    isSending.current = true;
    const body = new FormData();
    const parts = {
      _form_confirm: '0',
      form0_form_visited: '1',
      _form_action: 'Send',
      ...fields,
      your_message: text,
    };
    for (const [name, value] of Object.entries(parts)) body.append(name, value);

    const isSamePerson = samePerson(getState);
    const request = async () => {
      const answer = await dispatch(sendKept(key, () => dispatch(sendFirstMessage(addressee, body, mayHaveArrived))));
      if (!isSamePerson()) return answer;
      dispatch(firstMessageEnded(key));
      if (isRefusal(answer.data)) change({ mayHaveArrived: undefined });
      return answer;
    };
    change({ mayHaveArrived: true });
    dispatch(firstMessageSent({ ...addressee, name: sellerName }));
    const about = sellerName && t('message_to', { name: sellerName });
    const reply = await withLoadingVeil(request, { about, errorOf: formRefusalOf });
    isSending.current = false;
    if (!isSamePerson()) return;
    const [error] = readErrors(reply?.errors);
    if (error) dispatch(openMessageOverlay({ ...error, type: 'error' }));
    else if (reply?.message) setConfirmation(reply.message);
    else if (reply?.conversation_sid) openConversation(reply.conversation_sid, reply);
  };

  return { form, change, send, confirmation };
}
