import { useEffect, useRef } from 'react';

/** For an action passed to another screen: does nothing once this screen has closed. */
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
