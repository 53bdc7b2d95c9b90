import { useEffect } from 'react';
import { announce, liveRegion } from '@/platform/announce';

/** Has screen readers say a text when it appears or changes. Spread the result on the view that shows the text. */
export function useSpoken(text: string) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);

  return liveRegion;
}
