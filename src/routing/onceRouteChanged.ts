import { navigationRef } from './navigationRef';

/**
 * Runs something just after the next change of route. For opening a sheet while going back: the sheets that are open at
 * the change get closed, this one stays.
 */
export function onceRouteChanged(run: () => void) {
  const remove = navigationRef.addListener('state', () => {
    remove();
    setTimeout(run, 10);
  });
}
