import { showLoadingOverlay } from './overlaySlice';
import { store } from './store';

/** Holds the loading veil up while something runs, and takes it down however that ends. */
export async function underVeil<Result>(work: () => Promise<Result>) {
  store.dispatch(showLoadingOverlay(true));
  return work().finally(() => store.dispatch(showLoadingOverlay(false)));
}
