import { useEffect, useEffectEvent } from 'react';
import type { ScrolledList } from './useScrollRest';

/** Browsers don't report the momentum of a scroll, only that an element has stopped (`scrollend`). */
export function useScrollRest(list: ScrolledList, onRest: (offset: number) => void) {
  const report = useEffectEvent(({ target }: Event) => {
    if (target instanceof HTMLElement && target === list.current?.getScrollableNode()) onRest(target.scrollTop);
  });

  useEffect(() => {
    const listen = (event: Event) => report(event);
    document.addEventListener('scrollend', listen, true);
    return () => document.removeEventListener('scrollend', listen, true);
  }, []);

  return {};
}
