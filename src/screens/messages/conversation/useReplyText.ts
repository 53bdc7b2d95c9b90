/*
 * Joins the kept draft of a reply with text that came back from the outbox, and gives up the
 * returned part at the first edit.
 */
import type { Id } from '@/api/replies';
import { useKeptState } from '@/forms/useKeptState';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { returnedTextTaken } from '@/store/outboxSlice';

/** The text in the reply field, with any text that didn't arrive. */
export function useReplyText(sid: Id) {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useKeptState<string>(String(sid), '');
  const returned = useAppSelector(({ outbox }) => outbox.returned[sid]);

  return {
    text: [returned, typed].filter(Boolean).join('\n'),
    setText: (changed: string) => {
      setTyped(changed);
      // The changed text already contains the returned one, which would otherwise show twice.
      if (returned) dispatch(returnedTextTaken(sid));
    },
  };
}
