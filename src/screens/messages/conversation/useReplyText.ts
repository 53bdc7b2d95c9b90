import { useState } from 'react';
import type { Id } from '@/api/replies';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { returnedTextTaken } from '@/store/outboxSlice';

/** What is being typed. A text that didn't arrive stands before it again. */
export function useReplyText(sid: Id) {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState('');
  const returned = useAppSelector(({ outbox }) => outbox.returned[sid]);

  return {
    text: [returned, typed].filter(Boolean).join('\n'),
    setText: (text: string) => {
      setTyped(text);
      if (returned) dispatch(returnedTextTaken(sid));
    },
  };
}
