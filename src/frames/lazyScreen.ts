import type { ComponentType } from 'react';
import { whenIdle } from '@/platform/whenIdle';
import { lazyPart } from '@/ui/lazyPart';

const waiting: (() => Promise<unknown>)[] = [];

/** A screen, or what covers one, whose code comes in an idle moment, or else when somebody opens it. */
export function lazyScreen<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const Screen = lazyPart(load);
  waiting.push(Screen.fetchCode);
  return Screen;
}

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
