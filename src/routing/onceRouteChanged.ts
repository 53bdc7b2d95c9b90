import { navigationRef } from './navigationRef';

/**
 * Runs something once the route has changed. Sheets that are open at that moment close a little later; who goes back
 * and opens one there opens it through this, so that it stays.
 */
export function onceRouteChanged(run: () => void) {
  const remove = navigationRef.addListener('state', () => {
    remove();
    setTimeout(run, 10);
  });
}
