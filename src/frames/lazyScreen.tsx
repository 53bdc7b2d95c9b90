import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useState } from 'react';

type Load = () => Promise<{ default: ComponentType }>;

/** What a navigator shows until a screen's code is there. */
export const StandInContext = createContext<ReactNode>(null);

const waiting: (() => Promise<unknown>)[] = [];

/**
 * A screen whose code comes in an idle moment, or else when somebody opens it. React's own `lazy` would show its
 * stand-in for a third of a second even then.
 */
export function lazyScreen(load: Load): ComponentType {
  let loaded: ComponentType | undefined;
  const fetchScreen = async () => (loaded ??= (await load()).default);
  waiting.push(fetchScreen);

  return function LazyScreen() {
    const standIn = useContext(StandInContext);
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();

    useEffect(() => {
      if (Screen) return;
      fetchScreen().then(
        (screen) => setScreen(() => screen),
        (error) => setFailure({ error }),
      );
    }, [Screen]);

    if (failure) throw failure.error;
    return Screen ? <Screen /> : standIn;
  };
}

/** Safari has no idle moments of its own. */
const whenIdle = () => new Promise<void>((resume) => (globalThis.requestIdleCallback ?? setTimeout)(() => resume()));

/** Fetches the code of all screens, one after the other, until the function that it gives is called. */
export function loadScreens() {
  let isStopped = false;
  const goOn = async () => {
    await whenIdle();
    const fetchScreen = !isStopped && waiting.shift();
    if (!fetchScreen) return;
    // Whoever opens the screen asks again.
    await fetchScreen().catch(() => {});
    void goOn();
  };
  void goOn();
  return () => {
    isStopped = true;
  };
}
