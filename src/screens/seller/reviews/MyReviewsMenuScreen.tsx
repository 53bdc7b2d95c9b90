/*
 * Loads the review counters first, then renders the tabs with a number for each of the three
 * lists.
 */
import { useGetReviewCountersQuery } from '@/api/endpoints/reviews';
import { RequestPage } from '@/frames/RequestPage';
import { TitledPage } from '@/frames/TitledPage';
import { createTopTabs } from '@/frames/topTabs/createTopTabs';
import { reviewTabs } from './reviewTabs';

/**
 * Created once, outside the component: a navigator made during rendering would be a new component
 * type each time, and its tabs would lose their state.
 */
const ReviewsNavigator = createTopTabs(reviewTabs);

/** The person's own reviews in tabs, which show once their numbers are loaded. */
export default function MyReviewsMenuScreen() {
  // Asks again on each mount, even if counters are cached.
  const request = useGetReviewCountersQuery(undefined, { refetchOnMountOrArgChange: true });

  return (
    <RequestPage request={request}>
      {(counters) => (
        <TitledPage>
          <ReviewsNavigator
            counts={{
              MySuggestedReviewsScreen: counters.sugg,
              MyReceivedReviewsScreen: counters.rec_new,
              MyLeftReviewsScreen: counters.left,
            }}
          />
        </TitledPage>
      )}
    </RequestPage>
  );
}
