import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';

export const reviewsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getReviews: read<ServerReply, { id: Id; pg: number }>('User', 'getReviews', {
        accepts: ['empty'],
        providesTags: ['UserInfo'],
      }),
      getReviewCounters: read<ServerReply>('User', 'getReviewCounters', { providesTags: ['ReviewCounters'] }),
      getReviewSuggestions: read<ServerReply>('User', 'getReviewSuggestions', { accepts: ['empty'] }),
      getReceivedReviews: read<ServerReply, { pg: number }>('User', 'getReceivedReviews', {
        accepts: ['empty'],
        providesTags: ['Reviews'],
      }),
      getLeftReviews: read<ServerReply, { pg: number }>('User', 'getLeftReviews', { accepts: ['empty'] }),
      getReviewForm: read<ServerReply, { id: Id }>('User', 'getReviewForm'),
      sendReview: post<ServerReply, { id: Id }>('User', 'sendReview', {
        buys: true,
        invalidatesTags: ['ReviewCounters'],
      }),
      getReviewReplyForm: read<ServerReply, { id: Id }>('User', 'getReviewReplyForm'),
      sendReviewReply: post<ServerReply, { id: Id }>('User', 'sendReviewReply', {
        buys: true,
        invalidatesTags: ['Reviews'],
      }),
    };
  },
});

export const {
  useGetReviewsQuery,
  useGetReviewCountersQuery,
  useGetReviewSuggestionsQuery,
  useLazyGetReceivedReviewsQuery,
  useLazyGetLeftReviewsQuery,
  useLazyGetReviewFormQuery,
  useSendReviewMutation,
  useLazyGetReviewReplyFormQuery,
  useSendReviewReplyMutation,
} = reviewsApi;
