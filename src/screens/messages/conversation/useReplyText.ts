import { useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '@/api/replies';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { returnedTextTaken, textKept } from '@/store/outboxSlice';
import { userLogout } from '@/store/userSlice';

/** What is being typed. A text that didn't arrive stands before it again, as does one that the server cut off. */
export function useReplyText(sid: Id) {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState('');
  const returned = useAppSelector(({ outbox }) => outbox.returned[sid]);
  const text = [returned, typed].filter(Boolean).join('\n');

  const keep = useEffectEvent(() => {
    if (typed) dispatch(textKept([String(sid), text]));
  });
  // The screen leaves with the session.
  useEffect(() => listenerMiddleware.startListening({ actionCreator: userLogout, effect: () => keep() }), []);

  return {
    text,
    setText: (changed: string) => {
      setTyped(changed);
      if (returned) dispatch(returnedTextTaken(sid));
    },
  };
}
