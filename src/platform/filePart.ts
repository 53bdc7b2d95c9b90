import { File } from 'expo-file-system';
import { fetchPicture } from './fetchPicture';

/** A picture as a part of a multipart body, with a file name only where one is given. Rejects when it can't be read. */
export async function filePart(address: string, type: string, name?: string): Promise<Blob> {
  const picture = /^https?:/i.test(address)
    ? new Uint8Array(await fetchPicture(address))
    : await new File(address.startsWith('/') ? `file://${address}` : address).bytes();
  // Expo's `fetch` reads exactly these properties of a part.
  return { type, name, bytes: async () => picture } as unknown as Blob;
}
