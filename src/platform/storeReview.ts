import { isAvailableAsync, requestReview } from 'expo-store-review';

export const hasStore = () => true;

/** Has the store ask for a rating, inside the app. Returns whether it can. */
export async function requestStoreReview() {
  const isAvailable = await isAvailableAsync();
  if (isAvailable) requestReview().catch((error) => console.error('The store did not ask for a rating:', error));
  return isAvailable;
}
