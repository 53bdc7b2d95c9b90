import { File } from 'expo-file-system';

/**
 * A picture as a part of a multipart body, without a file name. A picture that wasn't changed lies on the server still
 * and is fetched from there.
 */
export async function filePart(address: string, type: string): Promise<Blob> {
  const bytes = async () =>
    /^https?:/i.test(address)
      ? new Uint8Array(await (await fetch(address)).arrayBuffer())
      : new File(address.startsWith('/') ? `file://${address}` : address).bytes();
  // The phone's fetch reads exactly these two of a part.
  return { type, bytes } as unknown as Blob;
}
