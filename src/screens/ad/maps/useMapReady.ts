import { useEffect, useRef, useState } from 'react';

/** In ms: phones' maps report that they are ready before they can be moved and drawn on. */
const SETTLING_TIME = 1000;

/** Whether the map can be drawn on, and what to give it as `onMapReady`. */
export function useMapReady() {
  const [isReady, setIsReady] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  const onMapReady = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsReady(true), SETTLING_TIME);
  };

  return [isReady, onMapReady] as const;
}
