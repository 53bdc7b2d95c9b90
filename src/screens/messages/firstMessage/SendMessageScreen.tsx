/*
 * Shows the form for a first message and hands its contents to `useFirstMessage`, which keeps the
 * values, sends them and decides what follows. The server's form reply determines which fields
 * appear, and the same rows determine which extra values `submit` sends. The form is requested at
 * each focus and again through the request page. After sending, this screen either gives way to a
 * confirmation or is replaced by the conversation, depending on the server's answer.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLazyGetSendFormQuery } from '@/api/endpoints/messages';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { RequestPage } from '@/frames/RequestPage';
import { SentPage } from '@/frames/SentPage';
import { useKeyboardShown } from '@/platform/useKeyboardShown';
import { useOpenRoute } from '@/routing/openRoute';
import { useRequireLogin } from '@/routing/useRequireLogin';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { UserInfoComponent } from '@/screens/ad/people/UserInfoComponent';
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
import { useFirstMessage } from './useFirstMessage';

/** The first message to a seller, about an ad or from the seller's page, in a form that the server describes. */
export default function SendMessageScreen() {
  const person = useRequireLogin('SendMessageScreen', false);
  // A different `person` remounts the form, so a confirmation or a sending flag of the previous
  // person doesn't carry over.
  return <FirstMessageForm key={person} />;
}

function FirstMessageForm() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const openRoute = useOpenRoute();
  const { userId, item } = useRouteParams<'SendMessageScreen'>().params;
  const seller = item.user;
  // The presence of `uid` tells a message from the seller's page from one about an ad: the sending
  // code tests `uid === undefined`. So for an ad the property is left out, and otherwise `id` is
  // 0. For example, item '57' without a `userId` gives { id: 57 }, and `userId` 2 gives { id: 0,
  // uid: 2 }.
  const addressee = userId === undefined ? { id: Number(item.id ?? 0) } : { id: 0, uid: userId };
  const { form, change, send, confirmation } = useFirstMessage(addressee, seller?.name);
  // A lazy query requests nothing by itself, so the form only loads through `refetch` below.
  const [askForForm, formReply] = useLazyGetSendFormQuery();
  const scrollView = useRef<ScrollView>(null);
  const messageField = useRef<TextInput>(null);
  // The choice is stored as a negative, so a form that nobody has touched attaches the resume.
  const { text = '', signature = '', isWithoutResume = false } = form;

  const refetch = () => askForForm(addressee);
  // The form depends on the resume, which may have been edited meanwhile.
  useWhenFocused(() => {
    refetch();
  });

  // The message field is the last thing in the scroll view, so scrolling to the end brings it
  // above the keyboard. The ref is null while the form isn't rendered, hence the `?.`.
  useKeyboardShown(() => scrollView.current?.scrollToEnd());

  // Until a reply is there, `rows` is empty: no field shows, and `submit` would add no extra
  // values.
  const rows = formReply.data?.[0] ?? {};
  // If the server sends `resume`, its text and a link to the resume editor take the place of the
  // switch.
  const resume = formReply.data?.resume;

  // Sends only values whose row the server has described, since spreading undefined adds nothing.
  // With both rows, the signature 'Ani' and the switch turned off, the result is { your_name:
  // 'Ani', attach_my_resume: '0' }. The message text is missing here because `send` adds it from
  // the kept form.
  const submit = () =>
    send({
      ...(rows.your_name && { your_name: signature }),
      ...(rows.attach_my_resume && { attach_my_resume: isWithoutResume ? '0' : '1' }),
    });

  // This early return has to stay below all hooks, because React needs them to run in the same
  // order at each render.
  if (confirmation) return <SentPage message={confirmation} />;

  // The `refetch` after the spread makes the page's reload ask for the same addressee. The send
  // button stands outside the scroll view, so it stays in place while the fields scroll.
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
                          value={!isWithoutResume}
                          onValueChange={(isOn) => change({ isWithoutResume: isOn ? undefined : true })}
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
                      value={signature}
                      onChangeText={(value) => change({ signature: value })}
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
                      value={text}
                      onChangeText={(value) => change({ text: value })}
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
