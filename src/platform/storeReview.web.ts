import { browserKits } from './browserKits';

export async function requestStoreReview() {
  const { requestReview } = browserKits();
  requestReview?.();
  return !!requestReview;
}
