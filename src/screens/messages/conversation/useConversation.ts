import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useGetMessageInfoQuery } from '@/api/endpoints/messages';
import { useReloadOnReturn } from '@/frames/useReloadOnReturn';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { isAppInFront } from '@/platform/appState';
import { addPushListener } from '@/platform/push';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppSelector } from '@/store/hooks';
import { getRepliesTo } from '@/store/outboxRules';

/** Loading a conversation marks it as read, so it only loads while its screen is in front, and at each return. */
export function useConversation() {
  const { message } = useRouteParams<'MessageViewScreen'>();
  const { sid } = message;
  const isFocused = useIsFocused();
  const request = useReloadOnReturn(useGetMessageInfoQuery({ sid }, { refetchOnMountOrArgChange: true }));
  const { isFetching, requestId, refetch, reloadQuietly } = request;
  const [earlierId] = useState(isFetching ? undefined : requestId);

  /** Whether the server may have messages that are neither loaded nor being loaded. */
  const isStale = useRef(false);
  const catchUp = useEffectEvent(() => {
    if (!isStale.current || !isFocused || isFetching) return;
    isStale.current = false;
    reloadQuietly();
  });
  useEffect(() => catchUp(), [message, isFocused, isFetching]);
  // People who return, for example through a push message, expect new messages.
  useEffect(
    () => () => {
      isStale.current = true;
    },
    [message, isFocused],
  );
  useReturnToForeground(() => {
    // The running request started before the app went to the background, so it may lack newer messages.
    if (isFetching) isStale.current = true;
  });
  useEffect(
    () =>
      addPushListener(({ data }) => {
        if (data?.sid !== String(sid)) return;
        isStale.current = true;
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
    /** False while loading, or while the messages of an earlier visit show. */
    isUpToDate: !isFetching && requestId !== earlierId,
  };
}
