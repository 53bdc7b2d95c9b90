import { useEffect, useEffectEvent } from 'react';
import type { ScrolledList } from './useScrollRest';

/** A browser tells of no flings, only that an element has stopped scrolling. */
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
