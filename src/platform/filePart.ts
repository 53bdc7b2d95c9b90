import { File } from 'expo-file-system';
import { fetchPicture } from './fetchPicture';

/** A picture as a part of a multipart body, without a file name. Rejects when it can't be read. */
export async function filePart(address: string, type: string): Promise<Blob> {
  const picture = /^https?:/i.test(address)
    ? new Uint8Array(await fetchPicture(address))
    : await new File(address.startsWith('/') ? `file://${address}` : address).bytes();
  // The phone's fetch reads exactly these two of a part.
  return { type, bytes: async () => picture } as unknown as Blob;
}
