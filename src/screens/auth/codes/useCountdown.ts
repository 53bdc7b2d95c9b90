import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { measureTime } from '@/common/measureTime';

/** Counts seconds down to 0, also while the app is in the background. `restart` starts it again, `end` sets it to 0. */
export function useCountdown(seconds: number) {
  const [passed, setPassed] = useState(measureTime);
  const [left, setLeft] = useState(seconds);
  const isRunning = left > 0;

  useEffect(() => {
    if (!isRunning) return;
    const tick = () => setLeft(Math.max(0, Math.round(seconds - passed() / 1000)));
    const timer = setInterval(tick, 1000);
    const appState = AppState.addEventListener('change', tick);
    return () => {
      clearInterval(timer);
      appState.remove();
    };
  }, [seconds, passed, isRunning]);

  return {
    left,
    restart: () => {
      setPassed(measureTime);
      setLeft(seconds);
    },
    end: () => setLeft(0),
  };
}
