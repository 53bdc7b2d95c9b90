import { useEffect, useRef } from 'react';

/** For a reply that may come when people have long gone on to something else. */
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
