import { reviewsApi } from '@/api/endpoints/reviews';
import { isRefusal } from '@/api/refusalOf';
import { reloadQuery } from '@/api/reloadQuery';
import type { Id, Outcome, ServerReply } from '@/api/replies';
import { hasRefusalStatus } from '@/common/networkErrors';
import i18n from '@/i18n/i18n';
import { isSameWriting, reviewSent, reviewSettled, writingAccepted } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';

type GetState = () => RootState;

const { getReviewCounters, sendReview: postReview } = reviewsApi.endpoints;

/** Asks how many reviews the person has written. If there is one more, `arrived` is the review that got no answer. */
const countReviews = () => async (dispatch: AppDispatch, getState: GetState) => {
  const { data, error } = await dispatch(reloadQuery(getReviewCounters, undefined));
  // After an error, `data` is an older reply.
  if (error) return { error: error as Error };
  const { sentReview } = getState().outbox;
  if (!sentReview || !(Number(data?.left) > Number(sentReview.left))) return { left: data?.left };
  dispatch(reviewSettled());
  dispatch(writingAccepted([sentReview.keptAs, sentReview.written]));
  return { left: data?.left, arrived: sentReview };
};

const wasRefused = (error: Error) => hasRefusalStatus(error) || error.name === 'UnusableReplyError';

/**
 * Sends a review that `useKeptState` keeps as `keptAs`. If the last one got no answer, first finds out whether it has
 * arrived, so that none is published twice.
 */
export const sendReview =
  (id: Id, keptAs: string, body: FormData) =>
  async (dispatch: AppDispatch, getState: GetState): Promise<Outcome<ServerReply>> => {
    const thanks = () => ({ data: { message: i18n.t('rating_submitted') } });
    const written = getState().outbox.unsent[keptAs];
    const { left, arrived, error } = await dispatch(countReviews());
    if (error && !wasRefused(error)) return { error };
    if (arrived?.keptAs === keptAs && isSameWriting(arrived.written, written)) return thanks();

    dispatch(reviewSent({ keptAs, written, left }));
    const answer = await dispatch(postReview.initiate({ params: { id }, body }, { track: false }));
    if (answer.data?.message || isRefusal(answer.data)) {
      dispatch(reviewSettled());
      return answer;
    }
    return (await dispatch(countReviews())).arrived ? thanks() : answer;
  };
