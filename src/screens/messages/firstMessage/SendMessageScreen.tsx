import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLazyGetSendFormQuery } from '@/api/endpoints/messages';
import { readErrors } from '@/api/readErrors';
import { formRefusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { RequestPage } from '@/frames/RequestPage';
import { SentPage } from '@/frames/SentPage';
import { useKeyboardShown } from '@/platform/useKeyboardShown';
import { type Navigation, replaceRoute, useOpenRoute } from '@/routing/openRoute';
import { useRequireLogin } from '@/routing/useRequireLogin';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { UserInfoComponent } from '@/screens/ad/people/UserInfoComponent';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { failuresTold, firstMessageSent, returnedTextTaken, textKept } from '@/store/outboxSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { CAction } from '@/ui/buttons/CAction';
import { KButton } from '@/ui/buttons/KButton';
import { KSwitch } from '@/ui/fields/KSwitch';
import { KTextArea } from '@/ui/fields/KTextArea';
import { TextField } from '@/ui/fields/TextField';
import { OptionRow } from '@/ui/rows/OptionRow';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { Unrecorded } from '@/ui/text/Unrecorded';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { sendReply, settleReply } from '../conversation/sendReply';
import { type FirstMessageReply, sendFirstMessage } from './sendFirstMessage';

/** The first message to a seller, about an ad or from the seller's page, in a form that the server describes. */
export default function SendMessageScreen() {
  const person = useRequireLogin('SendMessageScreen', false);
  return <FirstMessageForm key={person} />;
}

function FirstMessageForm() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const navigation = useNavigation<Navigation>();
  const openRoute = useOpenRoute();
  const { userId, item } = useRouteParams<'SendMessageScreen'>().params;
  const seller = item.user;
  const [askForForm, formReply] = useLazyGetSendFormQuery();
  const [name, setName] = useState('');
  const [isResumeAttached, setIsResumeAttached] = useState(true);
  const [confirmation, setConfirmation] = useState('');
  const scrollView = useRef<ScrollView>(null);
  const messageField = useRef<TextInput>(null);
  const isSending = useRef(false);

  const addressee = userId === undefined ? { id: Number(item.id ?? 0) } : { id: 0, uid: userId };
  const place = JSON.stringify(addressee);
  const returned = useAppSelector(({ outbox }) => outbox.returned[place]);
  const [message, setMessage] = useState(returned ?? '');
  const write = (text: string) => {
    setMessage(text);
    // It goes on being one that may have arrived.
    if (returned !== undefined) dispatch(textKept([place, text]));
  };
  const refetch = () => askForForm(addressee);
  // The resume editor may have changed what it asks for.
  useWhenFocused(() => {
    refetch();
  });

  useKeyboardShown(() => scrollView.current?.scrollToEnd());

  const rows = formReply.data?.[0] ?? {};
  const resume = formReply.data?.resume;

  const submit = async () => {
    // The second of two quick taps may come before the veil.
    if (isSending.current) return;
    isSending.current = true;
    const body = new FormData();
    body.append('_form_confirm', '0');
    body.append('form0_form_visited', '1');
    body.append('_form_action', 'Send');
    if (rows.your_name) body.append('your_name', name);
    if (rows.attach_my_resume) body.append('attach_my_resume', isResumeAttached ? '1' : '0');
    body.append('your_message', message);

    const send = () => dispatch(sendFirstMessage(addressee, body, navigation.isFocused, returned !== undefined));
    dispatch(textKept([place, message]));
    dispatch(firstMessageSent({ place, name: seller?.name }));
    const about = seller?.name && t('message_to', { name: seller.name });
    const reply = await withLoadingVeil(send, { about, errorOf: formRefusalOf });
    isSending.current = false;
    dispatch(failuresTold([place]));
    // Whoever has left, or ended the app, finds in the next form what didn't go out.
    if (reply?.message || reply?.conversation_sid || navigation.isFocused()) dispatch(returnedTextTaken(place));
    const [error] = readErrors(reply?.errors);
    if (error) dispatch(openMessageOverlay({ ...error, type: 'error' }));
    else if (reply?.message) setConfirmation(reply.message);
    else if (reply?.conversation_sid) goOnIn(reply.conversation_sid, reply);
  };

  /** What may have arrived stands in the conversation's field if it lacks it. */
  const goOnIn = (sid: Id, { user, isUnsent }: FirstMessageReply) => {
    const sellerName = user?.name;
    const text = { sid, name: sellerName, text: message };
    // What is written about an ad begins its conversation, which may show it by now: nothing stood there before.
    const begun = userId === undefined ? { ...text, written: 0 } : text;
    if (message.trim()) dispatch(isUnsent ? sendReply(text) : settleReply(begun));
    // The back button works under the veil, and a link may have covered the form.
    if (!navigation.isFocused()) return setMessage('');
    replaceRoute(navigation, 'MessageViewScreen', { message: { sid }, navigationTitle: sellerName });
  };

  if (confirmation) return <SentPage message={confirmation} />;

  return (
    <RequestPage request={{ ...formReply, refetch }} back="close">
      {() => (
        <View style={[styles.page, { backgroundColor: colors.bgPrimary, paddingBottom: bottom }]}>
          <KKeyboardAvoidingView noPadding>
            <NavBarScrollView
              ref={scrollView}
              leftComponent={<View />}
              rightComponent={<PageCloseButton />}
              keyboardShouldPersistTaps="handled"
            >
              {!!seller?.avatar && (
                <UserInfoComponent user={seller} ratingClickable={false} responseLevel={seller.responseLevel} />
              )}
              {resume ? (
                <>
                  <TextWrapper color="light" style={styles.resumeInfo}>
                    {resume.info}
                  </TextWrapper>
                  <CAction onPress={() => openRoute('UserResumeEditScreen')}>
                    <TextWrapper color="action" style={styles.resumeLink}>
                      {resume.button}
                    </TextWrapper>
                  </CAction>
                </>
              ) : (
                rows.attach_my_resume && (
                  <SectionBlock>
                    <OptionRow
                      lastRow
                      label={rows.attach_my_resume.label}
                      value={
                        <KSwitch
                          value={isResumeAttached}
                          onValueChange={setIsResumeAttached}
                          accessibilityLabel={rows.attach_my_resume.label}
                        />
                      }
                    />
                  </SectionBlock>
                )
              )}
              <Unrecorded>
                <SectionBlock>
                  {rows.your_name && (
                    <TextField
                      label={rows.your_name.label}
                      value={name}
                      onChangeText={setName}
                      autoCorrect={false}
                      next={messageField}
                    />
                  )}
                  {rows.your_message && (
                    <KTextArea
                      ref={messageField}
                      noBorder
                      autoCorrect
                      label={t('your_message')}
                      value={message}
                      onChangeText={write}
                      style={styles.message}
                    />
                  )}
                </SectionBlock>
              </Unrecorded>
            </NavBarScrollView>
            <View style={styles.foot}>
              <KButton type="primary" fullWidth title={t('send')} onPress={submit} />
            </View>
          </KKeyboardAvoidingView>
        </View>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  resumeInfo: { marginTop: 20, marginBottom: 10, marginHorizontal: 20, fontSize: 16, textAlign: 'center' },
  resumeLink: { marginBottom: 16, fontSize: 18, textAlign: 'center' },
  message: { height: 200, fontWeight: '400' },
  foot: { marginHorizontal: 20, marginBottom: 10 },
});
