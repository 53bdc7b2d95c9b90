import { useSyncExternalStore, type PropsWithChildren } from 'react';
import { persistor } from './persistence';

/** Shows nothing until the state of earlier runs is back. */
export function PersistGate({ children }: PropsWithChildren) {
  return useSyncExternalStore(persistor.subscribe, persistor.isRestored) ? children : null;
}
