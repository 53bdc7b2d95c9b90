/*
 * Asks the server which fields a review has and draws each as a star picker, an option row or a
 * text area, while useReviewForm holds the values by field name. If the reply has an errorMessage
 * instead, the phone prompt takes the form's place until a later request succeeds. Sending goes
 * through sendReview under the same name as the kept draft. Once there is a thank-you message,
 * SentPage replaces everything, and closing it informs the opener and goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type ReviewFormRow, useLazyGetReviewFormQuery } from '@/api/endpoints/reviews';
import type { Id } from '@/api/replies';
import { arrayFlip } from '@/common/options';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { RequestPage } from '@/frames/RequestPage';
import { SentPage } from '@/frames/SentPage';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { useKeyboardShown } from '@/platform/useKeyboardShown';
import { useOpenRoute } from '@/routing/openRoute';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useRequireLogin } from '@/routing/useRequireLogin';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppDispatch } from '@/store/hooks';
import { KButton } from '@/ui/buttons/KButton';
import { KTextArea } from '@/ui/fields/KTextArea';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { VerticalOptionRow } from '@/ui/rows/VerticalOptionRow';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { sendReview } from './sendReview';
import { StarPicker } from './StarPicker';
import { useReviewForm } from './useReviewForm';
import { VerifyPhonePrompt } from './VerifyPhonePrompt';

/** Rates another user, in a form that the server describes. */
export default function WriteReviewScreen() {
  // As the key of the form, it makes React start with fresh state when the person changes.
  const person = useRequireLogin('WriteReviewScreen');
  const { id } = useRouteParams<'WriteReviewScreen'>();

  return <ReviewForm key={person} id={id} />;
}

/**
 * Screen options for the two states of this page: the phone prompt uses fromRight, the form
 * fromBottom.
 */
const slides = {
  fromRight: { animation: 'slide_from_right', gestureDirection: 'horizontal' },
  fromBottom: { animation: 'slide_from_bottom', gestureDirection: 'vertical' },
};

function ReviewForm({ id }: { id?: Id }) {
  const { closeFct } = useRouteParams<'WriteReviewScreen'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  const isLoggedIn = useIsLoggedIn();
  const scrollView = useRef<ScrollView>(null);
  // The lazy query sends nothing on its own, which leaves the timing to refetch.
  const [askForForm, formReply] = useLazyGetReviewFormQuery();
  // For the user with the id 2, this is 'review2'. The form and sendReview must get the same name,
  // and the id in it keeps drafts about different people apart.
  const keptAs = `review${id}`;
  const { values, setValue, isWrong, send, thanks } = useReviewForm({
    keptAs,
    // The empty string only satisfies the type: without an id, refetch never asks for a form, so
    // there are no fields to send.
    post: (body) => dispatch(sendReview(id ?? '', keptAs, body)),
    onAccepted: closeFct,
  });

  // RequestPage gets this function, too, so a retry from there obeys the same conditions: logged
  // in and an id present.
  const refetch = () => {
    if (isLoggedIn && id !== undefined) askForForm({ id });
  };
  const isRefused = !!formReply.data?.errorMessage;
  // Reloads, since people may have confirmed a phone number meanwhile.
  useWhenFocused(refetch);
  // Covers a confirmation outside the app, where the screen never loses its focus within the
  // navigation. A form that is already open isn't fetched again for this.
  useReturnToForeground(() => {
    if (isRefused) refetch();
  });

  // A layout effect sets the options before the new state is painted, so the animation and the
  // gesture match what is on the screen.
  useLayoutEffect(() => {
    navigation.setOptions(isRefused ? slides.fromRight : slides.fromBottom);
  }, [navigation, isRefused]);

  // Moves the text area towards the visible part above the keyboard. While the phone prompt is
  // shown, the ref is empty and nothing happens.
  useKeyboardShown(() => scrollView.current?.scrollTo({ y: 300 }));

  const leave = () => {
    // After the first call has left the page, another one ends here; otherwise goBack could close
    // the screen beneath as well.
    if (!navigation.isFocused()) return;
    closeFct?.();
    navigation.goBack();
  };
  // Has to stay below all hooks, since their number must not change once the message arrives.
  if (thanks) return <SentPage message={thanks} onClose={leave} />;

  // A row of a type not listed here yields undefined, which React draws as nothing.
  const renderRow = ({ name, type, label = '', data: options = {} }: ReviewFormRow) => {
    const value = values[name];
    switch (type) {
      case 'star_rating':
        return <StarPicker key={name} value={value} onChange={(rating) => setValue(name, rating)} />;
      case 'dropdown':
        // The flipped options are looked up by the chosen value to get the text for the row. Keys
        // of objects are strings, hence the conversion.
        return (
          <SectionBlock key={name}>
            <VerticalOptionRow
              lastRow
              showArrow
              label={label}
              textValue={arrayFlip(options)[String(value)]}
              onPress={() =>
                openRoute('ReviewStatusScreen', {
                  options,
                  selectedOption: value as Id | undefined,
                  // The choice is made on another screen and comes back through this callback into
                  // the form's values.
                  selectValue: (chosen) => setValue(name, chosen),
                  navigationTitle: label,
                })
              }
            />
          </SectionBlock>
        );
      // Uses fixed translations and ignores the label that the server sends for this row.
      case 'textarea':
        return (
          <SectionBlock key={name}>
            <KTextArea
              noBorder
              autoCorrect
              label={t('your_review')}
              placeholder={t('rating_review_prompt')}
              value={String(value ?? '')}
              onChangeText={(text) => setValue(name, text)}
              error={isWrong(name)}
              style={styles.text}
            />
          </SectionBlock>
        );
    }
  };

  // The rows are under the key 0 of the reply, beside errorMessage. If they are missing, the empty
  // object gives a form without fields.
  return (
    <RequestPage request={{ ...formReply, refetch }} back="close">
      {({ 0: rows = {}, errorMessage }) =>
        errorMessage ? (
          <VerifyPhonePrompt id={id} message={errorMessage} />
        ) : (
          <View style={[styles.page, { backgroundColor: colors.bgPrimary, paddingBottom: bottom }]}>
            <KKeyboardAvoidingView noPadding>
              <NavBarScrollView
                ref={scrollView}
                leftComponent={<View />}
                rightComponent={<PageCloseButton />}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={styles.rows}
              >
                {Object.values(rows).map(renderRow)}
                <TextWrapper color="light" style={styles.prompt}>
                  {t('rating_review_prompt')}
                </TextWrapper>
              </NavBarScrollView>
              <View style={styles.foot}>
                <KButton type="primary" fullWidth title={t('send')} onPress={send} />
              </View>
            </KKeyboardAvoidingView>
          </View>
        )
      }
    </RequestPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  rows: { paddingBottom: 0 },
  text: { height: 200, fontWeight: '400' },
  prompt: { marginVertical: 16, marginHorizontal: 20, fontSize: 12, fontWeight: '500', textAlign: 'center' },
  foot: { marginHorizontal: 20, marginBottom: 10 },
});
