/*
 * Asks for a rating through `browserKits`; without `requestReview` there, it returns false.
 */
import { browserKits } from './browserKits';

export const hasStore = () => !!browserKits().requestReview;

export async function requestStoreReview() {
  browserKits().requestReview?.();
  return hasStore();
}
