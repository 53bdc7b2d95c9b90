import { useEffect } from 'react';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { addPushListener } from '@/platform/push';
import { readInbox } from '@/store/conversationEdits';
import { useAppDispatch } from '@/store/hooks';

/** Keeps the inbox as the server has it, and with it the number at its tab: on each return, and with each message. */
export function useInbox() {
  const dispatch = useAppDispatch();

  useReturnToForeground(() => dispatch(readInbox()));
  useEffect(
    () =>
      addPushListener(({ data }) => {
        if (data?.sid) dispatch(readInbox());
      }),
    [dispatch],
  );
}
