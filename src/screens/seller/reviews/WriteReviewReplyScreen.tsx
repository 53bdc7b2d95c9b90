/*
 * Fetches the server's form for an answer and shows its text areas, filled with the values that
 * came along. ReplyForm is rendered from the loaded data, so its first render can already take the
 * initial values from there. Values, error marks, sending and the kept draft are left to
 * useReviewForm; once that returns a thank-you message, SentPage replaces the form.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import {
  type ReviewFormRow,
  type ReviewReplyFormData,
  useGetReviewReplyFormQuery,
  useSendReviewReplyMutation,
} from '@/api/endpoints/reviews';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { NavigationTextButton } from '@/frames/header/NavigationTextButton';
import { RequestPage } from '@/frames/RequestPage';
import { SentPage } from '@/frames/SentPage';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useRequireLogin } from '@/routing/useRequireLogin';
import { useRouteParams } from '@/routing/useRouteParams';
import { KTextArea } from '@/ui/fields/KTextArea';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useReviewForm } from './useReviewForm';

/** Answers a review about the signed-in user, or changes the answer. */
export default function WriteReviewReplyScreen() {
  // Used as the key of ReplyForm: when it changes, the form is mounted anew and the state of the
  // earlier one is dropped.
  const person = useRequireLogin('WriteReviewReplyScreen', false);
  const { id } = useRouteParams<'WriteReviewReplyScreen'>();
  const isLoggedIn = useIsLoggedIn();
  // Nothing is requested before the user is logged in.
  const request = useGetReviewReplyFormQuery({ id }, { skip: !isLoggedIn });

  useEffect(() => layoutAnimate(), []);

  // A reply without an error message and without a first form entry is passed on as undefined, so
  // that it doesn't count as a form to fill in.
  const isUsable = request.data?.errorMessage || request.data?.form?.[0];

  return (
    <RequestPage
      request={{ ...request, data: isUsable ? request.data : undefined }}
      noticeOf={({ errorMessage }) => errorMessage}
    >
      {(data) => <ReplyForm key={person} data={data} />}
    </RequestPage>
  );
}

const isText = ({ type }: ReviewFormRow) => type === 'textarea';

function ReplyForm({ data: { form = [], info } }: { data: ReviewReplyFormData }) {
  const { id, onReplied } = useRouteParams<'WriteReviewReplyScreen'>();
  const { t } = useTranslation();
  // The fields are the values of the form's first entry; if that is missing, the list is empty.
  const rows = Object.values(form[0] ?? {});
  const [sendReply] = useSendReviewReplyMutation();
  // A text area that arrives with text means that the review has been answered before.
  const isPublished = rows.some((row) => isText(row) && row.value);
  // The initial values cover every row, even those that aren't text areas and so aren't drawn. A
  // row named 'reply' with the value 'Thanks' gives { reply: 'Thanks' }.
  const { values, setValue, isWrong, send, thanks } = useReviewForm({
    // Changing a published answer always starts with its text.
    keptAs: isPublished ? undefined : `reviewReply${id}`,
    initialValues: Object.fromEntries(rows.map(({ name, value }) => [name, value])),
    post: (body) => sendReply({ params: { id }, body }),
    // Hands the text as it was edited, not as it was loaded, to the screen that opened this one.
    // Only the first text area counts, and a missing value becomes an empty string.
    onAccepted: () => {
      const row = rows.find(isText);
      if (row) onReplied?.(String(values[row.name] ?? ''));
    },
  });

  if (thanks) return <SentPage message={thanks} />;

  return (
    <NavBarKeyboardAwareScrollView
      rightComponent={<NavigationTextButton label={t('reply')} onPress={send} />}
      keyboardShouldPersistTaps="handled"
    >
      {!!info && (
        <TextWrapper color="light" style={styles.info}>
          {info}
        </TextWrapper>
      )}
      {rows.filter(isText).map(({ name, label }) => (
        <SectionBlock key={name}>
          <KTextArea
            noBorder
            autoCorrect
            label={label}
            value={String(values[name] ?? '')}
            onChangeText={(text) => setValue(name, text)}
            error={isWrong(name)}
            style={styles.text}
          />
        </SectionBlock>
      ))}
    </NavBarKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  info: { fontSize: 15, marginTop: 12, marginHorizontal: 16 },
  text: { height: 200, fontWeight: '400' },
});
