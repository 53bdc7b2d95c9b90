import { useEffect } from 'react';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { addPushListener } from '@/platform/push';
import { reloadInbox } from '@/store/conversationEdits';
import { useAppDispatch } from '@/store/hooks';

/** Reloads the inbox, and with it the number on its tab, when the app comes to the front and at each new message. */
export function useInbox() {
  const dispatch = useAppDispatch();

  useReturnToForeground(() => dispatch(reloadInbox()));
  useEffect(
    () =>
      addPushListener(({ data }) => {
        if (data?.sid) dispatch(reloadInbox());
      }),
    [dispatch],
  );
}
