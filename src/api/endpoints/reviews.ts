/*
 * Loads reviews of a person, reviews received and left, and suggestions, and handles the forms for
 * a review and for a reply. Tags decide what loads again: a sent review invalidates the counters,
 * the suggestions, the left reviews and the reviews of a person, while a sent reply invalidates
 * the received reviews alone.
 */
import { api } from '@/api/api';
import type { Shape } from '@/api/fitToShape';
import { rows } from '@/api/endpointKinds';
import type { Id, PageEnvelope, ServerReply } from '@/api/replies';
import { type UserCardData, userCardShape } from './UserCardData';

/** A review, with the name and picture of its author or of the person that it is about. */
export type UserReview = Omit<UserCardData, 'avatartype' | 'rating_count' | 'short_desc'> & {
  /** 1 if the picture is a business's logo. */
  avatar_type?: number;
  /** The rating in words. */
  result?: string;
  body?: string;
  date?: string;
  reply_body?: string;
  reply_time?: string;
  /** Anything but 0: not public. */
  status?: number;
  /** Says what is wrong with the review. */
  message?: string;
};

type ReviewsPage = PageEnvelope<UserReview> & { user?: UserCardData };

/** The share of each number of stars, in percent. */
export type RatingSummary = Partial<Record<string, number>>;

type UserReviewsPage = ReviewsPage & { rating?: Id; mode?: string; breakdown?: RatingSummary };

/**
 * An empty reply is accepted and each count is optional, so read them with a default such as 0.
 */
type ReviewCounters = { sugg?: number; rec_new?: number; left?: number };

export type ReviewFormRow = {
  name: string;
  type: string;
  label?: string;
  /**
   * Its type depends on the row, so narrow it before use.
   */
  value?: unknown;
  /** The options of a choice: label to value. */
  data?: Record<string, Id>;
};
/**
 * Rows are found by key; the server decides which keys there are.
 */
type ReviewFormSection = Record<string, ReviewFormRow>;

/**
 * The section sits under the key 0, while a reply form keeps a list of sections in `form`. In both
 * types the form is optional, so handle `errorMessage` and a reply without any rows.
 */
export type ReviewFormData = { 0?: ReviewFormSection; errorMessage?: string };
export type ReviewReplyFormData = { form?: ReviewFormSection[]; info?: string; errorMessage?: string };

/**
 * A review row is a user card without three of its fields and with the review's own added, so
 * `userCardShape` serves the rows as well as `user`. `getReviews` spreads this and adds
 * `breakdown`.
 */
const reviewsShape: Shape<ReviewsPage> = { list: [userCardShape], user: userCardShape };
/**
 * '*' covers each row whatever its key. `value` is 'any' to match its `unknown` type.
 */
const sectionShape: Shape<ReviewFormSection> = { '*': { value: 'any', data: {} } };

/**
 * With `keepUnusedDataFor: 0` RTK Query drops a form once no component uses it, so opening it
 * again fetches it anew and doesn't show the earlier copy.
 */
export const reviewsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getReviews: read<UserReviewsPage, { id: Id; pg: number }>('User', 'getReviews', {
        shape: { ...reviewsShape, breakdown: {} },
        accepts: ['empty'],
        providesTags: ['UserInfo'],
      }),
      getReviewCounters: read<ReviewCounters>('User', 'getReviewCounters', {
        accepts: ['empty'],
        providesTags: ['ReviewCounters'],
      }),
      getReviewSuggestions: read<PageEnvelope<UserCardData>>('User', 'getReviewSuggestions', {
        shape: { list: [userCardShape] },
        accepts: ['empty'],
        providesTags: ['ReviewCounters'],
      }),
      getReceivedReviews: read<ReviewsPage, { pg: number }>('User', 'getReceivedReviews', {
        shape: reviewsShape,
        accepts: ['empty'],
        providesTags: ['Reviews'],
      }),
      getLeftReviews: read<ReviewsPage, { pg: number }>('User', 'getLeftReviews', {
        shape: reviewsShape,
        accepts: ['empty'],
        providesTags: ['ReviewCounters'],
      }),
      getReviewForm: read<ReviewFormData, { id: Id }>('User', 'getReviewForm', {
        shape: { 0: sectionShape },
        accepts: ['empty'],
        keepUnusedDataFor: 0,
      }),
      sendReview: post<ServerReply, { id: Id }>('User', 'sendReview', {
        buys: true,
        invalidatesTags: ['ReviewCounters', 'UserInfo'],
      }),
      getReviewReplyForm: read<ReviewReplyFormData, { id: Id }>('User', 'getReviewReplyForm', {
        shape: { form: [sectionShape] },
        keepUnusedDataFor: 0,
      }),
      sendReviewReply: post<ServerReply, { id: Id }>('User', 'sendReviewReply', {
        buys: true,
        invalidatesTags: ['Reviews'],
      }),
    };
  },
});

/**
 * The three paged lists and `sendReview` have no hook here; they are used through the exported
 * `reviewsApi`.
 */
export const {
  useGetReviewCountersQuery,
  useGetReviewSuggestionsQuery,
  useLazyGetReviewFormQuery,
  useGetReviewReplyFormQuery,
  useSendReviewReplyMutation,
} = reviewsApi;
