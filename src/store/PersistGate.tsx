import { useSyncExternalStore, type PropsWithChildren } from 'react';
import { persistor } from './persistence';

/** Shows nothing until the stored state is restored. */
export function PersistGate({ children }: PropsWithChildren) {
  return useSyncExternalStore(persistor.subscribe, persistor.isRestored) ? children : null;
}
