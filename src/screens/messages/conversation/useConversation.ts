import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useGetMessageInfoQuery } from '@/api/endpoints/messages';
import { useReadOnReturn } from '@/frames/useReadOnReturn';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { isAppInFront } from '@/platform/appState';
import { addPushListener } from '@/platform/push';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppSelector } from '@/store/hooks';
import { getRepliesTo } from '@/store/outboxRules';

/**
 * The conversation that a screen shows. To the server it counts as read once it is asked for, so that happens only while it
 * is in front, and again when it comes back there.
 */
export function useConversation() {
  const { message } = useRouteParams<'MessageViewScreen'>();
  const { sid } = message;
  const isFocused = useIsFocused();
  const request = useReadOnReturn(useGetMessageInfoQuery({ sid }, { refetchOnMountOrArgChange: true }));
  const { isFetching, requestId, refetch, readQuietly } = request;
  const [heldId] = useState(isFetching ? undefined : requestId);

  /** Something may have come that no reading knows of, also not one that is under way. */
  const isBehind = useRef(false);
  const catchUp = useEffectEvent(() => {
    if (!isBehind.current || !isFocused || isFetching) return;
    isBehind.current = false;
    readQuietly();
  });
  useEffect(() => catchUp(), [message, isFocused, isFetching]);
  // Whoever leads back here, such as a push message, does so for what is new.
  useEffect(
    () => () => {
      isBehind.current = true;
    },
    [message, isFocused],
  );
  useReturnToForeground(() => {
    // It was asked for before the app left, and nobody heard what came since.
    if (isFetching) isBehind.current = true;
  });
  useEffect(
    () =>
      addPushListener(({ data }) => {
        if (data?.sid !== String(sid)) return;
        isBehind.current = true;
        catchUp();
      }),
    [sid],
  );

  const isAllSent = useAppSelector(({ outbox }) => {
    const replies = getRepliesTo(outbox.replies, sid);
    return !!replies.length && replies.every(({ state }) => state === 'sent');
  });
  const showSent = useEffectEvent(() => {
    if (isFocused && isAppInFront() && !isFetching) refetch();
  });
  useEffect(() => {
    if (isAllSent) showSent();
  }, [isAllSent]);

  return {
    ...request,
    /** False while it shows what an earlier visit has left, or is read. */
    isRead: !isFetching && requestId !== heldId,
  };
}
