/*
 * Loads the written reviews page by page and hands them to a list that fits into the surrounding
 * tab's frame. Rows come without a reply action, so they are for reading here.
 */
import { useTranslation } from 'react-i18next';
import { reviewsApi } from '@/api/endpoints/reviews';
import { EmptyElement } from '@/frames/EmptyElement';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { EmptyLeftReviewsIcon } from './EmptyLeftReviewsIcon';
import { UserReviewComponent } from './UserReviewComponent';
import { useTabFrame } from './useTabFrame';

/** The reviews that the signed-in user wrote. */
export default function MyLeftReviewsScreen() {
  const { t } = useTranslation();
  const frame = useTabFrame();
  const list = usePagedList(reviewsApi.endpoints.getLeftReviews, { retry: 'failed' });

  // The notice depends on the rows alone: one loaded row is enough to drop it. Each item is passed
  // twice, as it holds both the review and the user's data.
  return (
    <PagedList
      {...frame}
      list={list}
      canRefresh={false}
      noticeOf={() =>
        !list.rows.length && (
          <EmptyElement
            icon={<EmptyLeftReviewsIcon />}
            title={t('empty_left_reviews_title')}
            description={t('empty_left_reviews_description')}
          />
        )
      }
      renderItem={({ item }) => <UserReviewComponent item={item} user={item} />}
    />
  );
}
