import { useEffect, useRef } from 'react';

/** For what a screen hands to another one, which may outlive it: once the screen is gone, the action does nothing. */
export function useWhileOpen(action: () => void) {
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return () => {
    if (isOpen.current) action();
  };
}
