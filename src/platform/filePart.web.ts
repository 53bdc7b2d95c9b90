/*
 * Loads the picture through `fetchPicture`, so it rejects for the same replies; only a part with a
 * name becomes a `File`.
 */
import { fetchPicture } from './fetchPicture';

export async function filePart(address: string, type: string, name?: string): Promise<Blob> {
  const parts = [await fetchPicture(address)];
  return name ? new File(parts, name, { type }) : new Blob(parts, { type });
}
