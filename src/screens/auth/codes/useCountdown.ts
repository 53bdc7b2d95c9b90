import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

const secondsUntil = (deadline: number) => Math.max(0, Math.round((deadline - Date.now()) / 1000));

/** Seconds that fall with the clock, also while the app is away, and rest at 0 until `restart`. */
export function useCountdown(seconds: number) {
  const [deadline, setDeadline] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  const isRunning = left > 0;

  useEffect(() => {
    if (!isRunning) return;
    const tick = () => setLeft(secondsUntil(deadline));
    const timer = setInterval(tick, 1000);
    const appState = AppState.addEventListener('change', tick);
    return () => {
      clearInterval(timer);
      appState.remove();
    };
  }, [deadline, isRunning]);

  return {
    left,
    restart: () => {
      setDeadline(Date.now() + seconds * 1000);
      setLeft(seconds);
    },
  };
}
