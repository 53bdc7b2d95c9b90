/*
 * Posts a photo as a JPEG form part and returns the name from the reply.
 */
import { postingApi } from '@/api/endpoints/posting';
import { filePart } from '@/platform/filePart';
import { store } from '@/store/store';

/** Uploads a photo of a document, and returns the server's name for it. */
export async function uploadDocument(address: string) {
  const body = new FormData();
  body.append('image', await filePart(address, 'image/jpeg'));
  const { uploadItemDocument } = postingApi.endpoints;
  const { data, error } = await store.dispatch(uploadItemDocument.initiate({ body }, { track: false }));
  if (data?.name) return data.name;
  console.error('A document could not be uploaded:', error ?? 'it got no name');
  // A reply without a name travels with the error, which marks the photo as refused. If no data
  // came, `reply` is undefined and the upload may be tried again.
  throw Object.assign(new Error('No name for a document'), { reply: data });
}
