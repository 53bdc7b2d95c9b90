/*
 * Loads the received reviews page by page and lets each row open the reply screen. The reply comes
 * back through a callback, which changes the loaded row in place, so the list keeps its pages.
 */
import { useTranslation } from 'react-i18next';
import { reviewsApi } from '@/api/endpoints/reviews';
import type { Id } from '@/api/replies';
import { EmptyElement } from '@/frames/EmptyElement';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { useOpenRoute } from '@/routing/openRoute';
import { EmptyReceivedSuggestionsIcon } from './EmptyReceivedSuggestionsIcon';
import { UserReviewComponent } from './UserReviewComponent';
import { useTabFrame } from './useTabFrame';

/** The reviews about the signed-in person, who can answer them here. */
export default function MyReceivedReviewsScreen() {
  const { t } = useTranslation();
  const frame = useTabFrame();
  const openRoute = useOpenRoute();
  const list = usePagedList(reviewsApi.endpoints.getReceivedReviews, { retry: 'failed' });

  // The same id names the review to answer and the row to change. Setting `reply_time` to
  // undefined clears that field in the row until the data is loaded again.
  const writeReply = (id: Id) =>
    openRoute('WriteReviewReplyScreen', {
      id,
      // The cache would only reload page 1.
      onReplied: (reply) => list.changeRow(id, { reply_body: reply, reply_time: undefined }),
    });

  // A message brings up the notice even if there are rows. The rows share the user from
  // `list.first`, which may still be undefined.
  return (
    <PagedList
      {...frame}
      list={list}
      canRefresh={false}
      noticeOf={({ message }) =>
        (!!message || !list.rows.length) && (
          <EmptyElement
            icon={<EmptyReceivedSuggestionsIcon />}
            title={t('empty_received_suggestions_title')}
            description={t('empty_received_suggestions_description')}
          />
        )
      }
      renderItem={({ item }) => (
        <UserReviewComponent item={item} user={list.first?.user} writeReviewReplyAction={writeReply} />
      )}
    />
  );
}
