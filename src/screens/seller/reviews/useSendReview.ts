/*
 * Sends a review and settles the doubt when no reply comes. The first function given to
 * `useSettledSend` notes the count in `leftBefore` before it sends; the second compares a fresh
 * count with it, so they have to run in that order.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useGetReviewCountersQuery, useSendReviewMutation } from '@/api/endpoints/reviews';
import type { Id, ServerReply } from '@/api/replies';
import { useSettledSend } from '@/api/useSettledSend';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';

/** Sends a review. Without a reply, the number of reviews that the person has written shows whether it arrived. */
export function useSendReview(id: Id) {
  const { t } = useTranslation();
  const isLoggedIn = useIsLoggedIn();
  const [send] = useSendReviewMutation();
  const counters = useGetReviewCountersQuery(undefined, { skip: !isLoggedIn, refetchOnMountOrArgChange: true });
  const leftBefore = useRef<number>(undefined);

  return useSettledSend<FormData, ServerReply>(
    async (body) => {
      const { left } = counters.data ?? (await counters.refetch()).data ?? {};
      leftBefore.current = left;
      return send({ params: { id }, body });
    },
    async () => {
      const { data, error } = await counters.refetch();
      if (error) return { error };
      // Four before and five now means that the review arrived. An undefined count becomes NaN,
      // which makes the comparison false, so the empty result claims nothing.
      return Number(data?.left) > Number(leftBefore.current) ? { data: { message: t('rating_submitted') } } : {};
    },
  );
}
