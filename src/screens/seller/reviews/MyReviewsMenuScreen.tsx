import { useGetReviewCountersQuery } from '@/api/endpoints/reviews';
import { createTopTabs } from '@/frames/topTabs/createTopTabs';
import { TitledPage } from '@/frames/TitledPage';
import { reviewTabs } from './reviewTabs';

const ReviewsNavigator = createTopTabs(reviewTabs);

/** One's own reviews; the tabs wait for their numbers. */
export default function MyReviewsMenuScreen() {
  const { data: counters } = useGetReviewCountersQuery(undefined, { refetchOnMountOrArgChange: true });

  return (
    <TitledPage>
      {counters && (
        <ReviewsNavigator
          counts={{
            MySuggestedReviewsScreen: counters.sugg,
            MyReceivedReviewsScreen: counters.rec_new,
            MyLeftReviewsScreen: counters.left,
          }}
        />
      )}
    </TitledPage>
  );
}
