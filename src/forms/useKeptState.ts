import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { isRefusal } from '@/api/refusalOf';
import type { Outcome } from '@/api/useSettledSend';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { type Written, writingKept } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';
import { samePerson } from '@/store/sameSession';

type Change<Value> = Value | ((current: Value) => Value);

/**
 * `useState` for what people write and then send: they find it again when they come back, also after a restart. `key`
 * names what it is for; without one, nothing is kept. `wasSent`: the initial value comes from an earlier try that
 * may have arrived, so it isn't kept.
 *
 * The third element runs the request that sends the value. From then on the value isn't kept, as it may arrive even if
 * the answer gets lost. If the server refuses it, or certainly doesn't have it (`isMissing`), it is kept again.
 */
export function useKeptState<Value extends Written>(key: string | undefined, initial: Value, wasSent = false) {
  const store = useStore<RootState>();
  const getKept = () => (key === undefined ? undefined : (store.getState().outbox.unsent[key] as Value | undefined));
  const [value, setValue] = useState(() => getKept() ?? initial);
  /** The same value, up to date even before the next render. */
  const latest = useRef(value);
  const isSent = useRef(wasSent);

  const show = (next: Value) => {
    latest.current = next;
    setValue(next);
  };

  const keep = (written?: Value) => {
    if (key !== undefined) store.dispatch(writingKept([key, written]));
  };

  // The same form may have been open above this one, and changed or sent there.
  useWhenFocused(() => {
    if (key !== undefined && !isSent.current) show(getKept() ?? initial);
  });

  const change = (next: Change<Value>) => {
    show(typeof next === 'function' ? next(latest.current) : next);
    if (!isSent.current) keep(latest.current);
  };

  const send = async <Answer extends Outcome<unknown>>(post: () => PromiseLike<Answer>) => {
    const isSamePerson = samePerson(store.getState);
    isSent.current = true;
    keep();
    const answer = await post();
    if ((answer.isMissing || isRefusal(answer.data)) && isSamePerson()) {
      isSent.current = false;
      // People may have left, and begun to write something new.
      if (getKept() === undefined) keep(latest.current);
    }
    return answer;
  };

  return [value, change, send] as const;
}
