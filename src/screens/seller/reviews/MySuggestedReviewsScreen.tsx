/*
 * Loads the users who can be reviewed and lists them under a title, each with an action that opens
 * the review screen. That screen gets a callback to reload the suggestions. The list component
 * also serves as the loading state, where it has no users and no action.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetReviewSuggestionsQuery } from '@/api/endpoints/reviews';
import type { Id } from '@/api/replies';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import { layoutAnimate } from '@/common/layoutAnimate';
import { EmptyElement } from '@/frames/EmptyElement';
import { FollowedScrollView } from '@/frames/FollowedScrollView';
import { RequestContent } from '@/frames/RequestContent';
import { TitledPage } from '@/frames/TitledPage';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { useOpenRoute } from '@/routing/openRoute';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { EmptyReviewSuggestionsIcon } from './EmptyReviewSuggestionsIcon';
import { SuggestedUser } from './SuggestedUser';
import { useTabFrame } from './useTabFrame';
import { useWhileOpen } from './useWhileOpen';

/** The users whom the signed-in user may review now. */
export default function MySuggestedReviewsScreen() {
  const { t } = useTranslation();
  const { bar } = useTabFrame();
  const openRoute = useOpenRoute();
  const request = useGetReviewSuggestionsQuery(undefined, { refetchOnMountOrArgChange: true });
  // Goes to the review screen as `closeFct`; the refetch brings the list up to date with the
  // review just written.
  const afterReview = useWhileOpen(() => request.refetch());

  useEffect(() => layoutAnimate(), []);

  // A message in the reply decides on the empty notice, not the number of users: an empty list
  // without a message shows just the title.
  const content = (
    <RequestContent
      request={request}
      loading={<Suggestions />}
      noticeOf={({ message }) =>
        !!message && (
          <EmptyElement
            icon={<EmptyReviewSuggestionsIcon />}
            title={t('empty_review_suggestions_title')}
            description={t('empty_review_suggestions_description')}
          />
        )
      }
    >
      {({ list }) => (
        <Suggestions
          users={list}
          writeReviewAction={(id) => openRoute('WriteReviewScreen', { id, closeFct: afterReview })}
        />
      )}
    </RequestContent>
  );
  // Compares with `false` strictly, so an undefined `bar` still gets the titled page around the
  // content.
  return bar === false ? content : <TitledPage>{content}</TitledPage>;
}

/**
 * Both are optional for the loading state, which passes neither.
 */
type SuggestionsProps = { users?: UserCardData[]; writeReviewAction?: (id: Id) => void };

function Suggestions({ users = [], writeReviewAction }: SuggestionsProps) {
  const { t } = useTranslation();
  const { room } = useTabFrame();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();

  // The top padding clears the large header and the tab's own room, if there is any. The bottom
  // padding lets the last user scroll clear of the tab bar.
  return (
    <FollowedScrollView
      scrollEventThrottle={16}
      contentContainerStyle={{ paddingTop: largeHeaderHeight + (room?.top ?? 0), paddingBottom: tabBarHeight }}
    >
      <TextWrapper color="light" style={styles.title}>
        {t('rate_recent_users')}
      </TextWrapper>
      {users.map((user) => (
        <SuggestedUser key={user.id} user={user} writeReviewAction={() => writeReviewAction?.(user.id)} />
      ))}
    </FollowedScrollView>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 16, marginHorizontal: 20, marginVertical: 16 } });
