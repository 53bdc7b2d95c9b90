import { useEffect, useRef } from 'react';

/** For replies that may arrive after people have left the screen. */
export function useIsMounted() {
  const isMounted = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  return isMounted;
}
