/*
 * Lists the reviews about a user page by page, below a header with the person and the rating
 * breakdown. The user from the route fills the header until a reply brings its own, and the same
 * user appears as the writer of the answers. For other people's pages, a floating button opens the
 * review form and hands it startOver as closeFct, so that the list can reload after a review.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { reviewsApi } from '@/api/endpoints/reviews';
import { EmptyElement } from '@/frames/EmptyElement';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { useOpenSignedIn } from '@/routing/useOpenSignedIn';
import { useRouteParams } from '@/routing/useRouteParams';
import { UserInfoComponent } from '@/screens/ad/people/UserInfoComponent';
import { useAppSelector } from '@/store/hooks';
import { isOneself } from '@/store/userSlice';
import { KButton } from '@/ui/buttons/KButton';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { EmptyUserReviewsIcon } from './EmptyUserReviewsIcon';
import { RatingSummaryComponent } from './RatingSummaryComponent';
import { UserReviewComponent } from './UserReviewComponent';
import { useWhileOpen } from './useWhileOpen';

/** The reviews about a user. */
export default function UserReviewsScreen() {
  const { id, user: openedUser } = useRouteParams<'UserReviewsScreen'>();
  const { t } = useTranslation();
  const { dark } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const openSignedIn = useOpenSignedIn();
  // Decides both the wording of the empty list and whether the button for writing a review is
  // there.
  const isOwn = useAppSelector(({ user }) => isOneself(user, openedUser.id));
  const list = usePagedList(reviewsApi.endpoints.getReviews, { search: { id: openedUser.id }, retry: 'failed' });
  // The form may call this twice, once when the review is accepted and again when its thank-you
  // page is left, so a repeated call must do no harm.
  const startOver = useWhileOpen(list.startOver);

  // `latest` may be missing; the empty object then leaves the breakdown undefined, which hides the
  // summary, and `user` falls back on the one from the route.
  const { user = openedUser, breakdown, mode, rating } = list.latest ?? {};
  // Picks a style by index: false gives 0 and true gives 1, so the order in themeSection matters.
  const section = themeSection[Number(dark)];

  // The button sits at least 40 points above the bottom edge and otherwise 6 above the safe area:
  // an inset of 20 gives 40, an inset of 48 gives 54.
  return (
    <PagedList
      list={list}
      canRefresh={false}
      room={{ bottom: 70 }}
      header={
        <View style={[styles.header, section]}>
          <UserInfoComponent user={user} />
          {breakdown && (
            <View style={[styles.breakdown, section]}>
              <RatingSummaryComponent mode={mode} data={breakdown} rating={rating} />
            </View>
          )}
        </View>
      }
      empty={
        <View style={styles.empty}>
          <EmptyElement
            icon={<EmptyUserReviewsIcon />}
            title={t(isOwn ? 'empty_own_reviews_title' : 'empty_user_reviews_title')}
            description={isOwn ? undefined : t('empty_user_reviews_description')}
          />
        </View>
      }
      renderItem={({ item }) => <UserReviewComponent item={item} user={user} />}
    >
      {!isOwn && (
        <View style={[styles.button, { bottom: Math.max(40, bottom + 6) }]}>
          <KButton
            type="primary"
            fullWidth
            title={t('write_review')}
            onPress={() =>
              openSignedIn('WriteReviewScreen', { id, closeFct: startOver }, { isBusinessUser: true, userId: id })
            }
          />
        </View>
      )}
    </PagedList>
  );
}

const styles = StyleSheet.create({
  header: { borderBottomWidth: 1 },
  breakdown: { borderTopWidth: 1, paddingTop: 20 },
  empty: { paddingTop: 30, paddingBottom: 100 },
  button: { position: 'absolute', left: 20, right: 20 },
});
