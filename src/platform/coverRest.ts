import { useSyncExternalStore } from 'react';
import type { View } from 'react-native';
import { moveScreenReaderTo } from './moveScreenReaderTo';

/** In ms: by then the sheet is open, and its field has the focus. */
const OPENING = 300;

const layers = new Set<View>();
const watchers = new Set<() => void>();

const report = () => watchers.forEach((notify) => notify());

const watch = (notify: () => void) => {
  watchers.add(notify);
  return () => watchers.delete(notify);
};

/**
 * For sheets, messages and other layers over the app: until the returned function is called, neither the keyboard nor a
 * screen reader can reach anything beneath the layer.
 */
export function coverRest(layer: View | null) {
  if (!layer) return () => {};
  layers.add(layer);
  report();
  const timer = setTimeout(() => moveScreenReaderTo(layer), OPENING);

  return () => {
    clearTimeout(timer);
    layers.delete(layer);
    report();
  };
}

/** Whether another layer lies over `layer` (null until it is mounted), or without an argument, over the screens. */
export const useIsCovered = (layer?: View | null) =>
  useSyncExternalStore(watch, () => layer !== null && layers.size > 0 && [...layers].at(-1) !== layer);
