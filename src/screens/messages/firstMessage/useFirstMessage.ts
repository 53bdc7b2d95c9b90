import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { readErrors } from '@/api/readErrors';
import { formRefusalOf, isRefusal } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import { useKeptState } from '@/forms/useKeptState';
import { type Navigation, replaceRoute } from '@/routing/openRoute';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  type Addressee,
  firstMessageEnded,
  firstMessageSent,
  getFirstMessageKey,
  returnedTextTaken,
  textKept,
  writingKept,
} from '@/store/outboxSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import type { RootState } from '@/store/rootReducer';
import { samePerson } from '@/store/sameSession';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { sendReply, settleReply } from '../conversation/sendReply';
import { type FirstMessageReply, sendFirstMessage } from './sendFirstMessage';

/** The text of a first message, and the function that sends it. */
export function useFirstMessage(addressee: Addressee, sellerName?: string) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useNavigation<Navigation>();
  const key = getFirstMessageKey(addressee);
  const returned = useAppSelector(({ outbox }) => outbox.returned[key]);
  const [message, setMessage] = useKeptState(key, returned ?? '');
  const [confirmation, setConfirmation] = useState('');
  const isSending = useRef(false);

  const write = (text: string) => {
    setMessage(text);
    // Editing keeps `returned` set: it tells `send` that an earlier try may have arrived.
    if (returned !== undefined) dispatch(textKept([key, text]));
  };

  /**
   * Opens the conversation. `isUnsent`: the text is now sent there, as a reply. Otherwise it was sent as the first
   * message, and goes into the reply field if it didn't arrive.
   */
  const openConversation = (sid: Id, { user, isUnsent }: FirstMessageReply) => {
    const text = { sid, name: user?.name, text: message };
    // A first message about an ad starts its conversation, so the text can't have been there before (`written: 0`).
    const begun = addressee.uid === undefined ? { ...text, written: 0 } : text;
    if (message.trim()) dispatch(isUnsent ? sendReply(text) : settleReply(begun));
    // People may have gone back during the request, or a link may have opened another screen.
    if (!navigation.isFocused()) return;
    replaceRoute(navigation, 'MessageViewScreen', { message: { sid }, navigationTitle: user?.name });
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
      your_message: message,
    };
    for (const [name, value] of Object.entries(parts)) body.append(name, value);

    const isSamePerson = samePerson(getState);
    const request = async () => {
      const answer = await dispatch(sendFirstMessage(addressee, body, navigation.isFocused, returned !== undefined));
      if (!isSamePerson()) return answer;
      dispatch(firstMessageEnded(key));
      const { message: confirmed, conversation_sid: sid } = answer.data ?? {};
      // Otherwise the message may have arrived: the text stays, and the next form starts with it.
      const isRefused = isRefusal(answer.data);
      if (confirmed || sid || isRefused) dispatch(returnedTextTaken(key));
      if ((confirmed || sid) && !isRefused) dispatch(writingKept([key]));
      return answer;
    };
    dispatch(textKept([key, message]));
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

  return { message, write, send, confirmation };
}
