import { useEffect, useEffectEvent, useState } from 'react';
import type { Id } from '@/api/replies';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { returnedTextTaken, textKept } from '@/store/outboxSlice';
import { userLogout } from '@/store/userSlice';

/** The text in the reply field, with any text that didn't arrive or that the end of the session interrupted. */
export function useReplyText(sid: Id) {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState('');
  const returned = useAppSelector(({ outbox }) => outbox.returned[sid]);
  const text = [returned, typed].filter(Boolean).join('\n');

  const keep = useEffectEvent(() => {
    if (typed) dispatch(textKept([String(sid), text]));
  });
  // When the server ends the session, this screen closes; the text is kept for the next sign-in.
  useEffect(() => listenerMiddleware.startListening({ actionCreator: userLogout, effect: () => keep() }), []);

  return {
    text,
    setText: (changed: string) => {
      setTyped(changed);
      if (returned) dispatch(returnedTextTaken(sid));
    },
  };
}
