import { useSyncExternalStore } from 'react';
import type { View } from 'react-native';
import { leadReader } from './leadReader';

/** By then a sheet stands, and a field has asked for the keyboard. */
const OPENING = 300;

const layers = new Set<View>();
const watchers = new Set<() => void>();

const report = () => watchers.forEach((tell) => tell());

const watch = (tell: () => void) => {
  watchers.add(tell);
  return () => watchers.delete(tell);
};

/**
 * For what lies over the rest of the app: until the returned function is called, neither the keyboard nor a screen reader
 * can reach what is beneath it.
 */
export function coverRest(layer: View | null) {
  if (!layer) return () => {};
  layers.add(layer);
  report();
  const timer = setTimeout(() => leadReader(layer), OPENING);

  return () => {
    clearTimeout(timer);
    layers.delete(layer);
    report();
  };
}

/** Whether a later layer covers this one, or without an argument, any the screens. Null is a layer not mounted yet. */
export const useIsCovered = (layer?: View | null) =>
  useSyncExternalStore(watch, () => layer !== null && layers.size > 0 && [...layers].at(-1) !== layer);
