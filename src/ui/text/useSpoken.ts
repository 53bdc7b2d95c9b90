import { useEffect } from 'react';
import { announce, liveRegion } from '@/platform/announce';

/**
 * Has screen readers say a text as soon as it is there, and again once it has changed. What it gives belongs on the view
 * that shows the text.
 */
export function useSpoken(text: string) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);

  return liveRegion;
}
