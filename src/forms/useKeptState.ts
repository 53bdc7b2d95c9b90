import { type SetStateAction, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/store/hooks';
import { type Written, writingKept } from '@/store/outboxSlice';
import type { RootState } from '@/store/rootReducer';

/**
 * `useState` for what people write and then send. The value is `outbox.unsent[key]`, so they find it when they come
 * back, also after a restart. Without a key, nothing is kept.
 *
 * `sendKept` sends it, and empties it once the server has accepted it.
 */
export function useKeptState<Value extends Written>(key: string | undefined, initial: Value) {
  const store = useStore<RootState>();
  const unkept = useState(initial);
  const getKept = ({ outbox }: RootState) => (key === undefined ? undefined : outbox.unsent[key]) as Value | undefined;
  const value = useAppSelector(getKept) ?? initial;
  if (key === undefined) return unkept;

  const setValue = (next: SetStateAction<Value>) => {
    const current = getKept(store.getState()) ?? initial;
    store.dispatch(writingKept([key, typeof next === 'function' ? next(current) : next]));
  };
  return [value, setValue] as const;
}
