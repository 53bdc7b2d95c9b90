import type { ComponentType } from 'react';
import { whenIdle } from '@/platform/whenIdle';
import { lazyPart } from '@/ui/lazyPart';

const waiting: (() => Promise<unknown>)[] = [];

/** A screen or an overlay whose code loads when the app is idle, or at the latest when it opens. */
export function lazyScreen<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const Screen = lazyPart(load);
  waiting.push(Screen.fetchCode);
  return Screen;
}

/** Loads the code of all screens in the background, one after another. Returns a function that stops it. */
export function loadScreens() {
  let isStopped = false;
  const goOn = async () => {
    await whenIdle();
    const fetchScreen = !isStopped && waiting.shift();
    if (!fetchScreen) return;
    // After a failure, opening the screen tries again.
    await fetchScreen().catch(() => {});
    void goOn();
  };
  void goOn();
  return () => {
    isStopped = true;
  };
}
