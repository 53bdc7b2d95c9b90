import { filePart } from '@/platform/filePart';

type PictureRecord = { path?: string; uri?: string; sourceURL?: string; mime?: string; type?: string };

const PICTURE_TYPE = 'image/jpeg';

async function picturePart(picture: unknown): Promise<Blob> {
  if (picture instanceof Blob) return picture;
  if (typeof picture === 'string') return filePart(picture, PICTURE_TYPE);
  const { path, uri, sourceURL, mime, type } = picture as PictureRecord;
  const address = path ?? uri ?? sourceURL;
  if (address) return filePart(address, mime ?? type ?? PICTURE_TYPE);
  return new Blob([String(picture)], { type: PICTURE_TYPE });
}

/**
 * The multipart body that saves a form which the server describes. A field whose "__asset__" flag is on holds a
 * picture and goes as a file.
 */
export async function getFormData(values: Record<string, unknown>) {
  const body = new FormData();
  body.append('_form_confirm', '0');
  body.append('postform_visited', '1');
  body.append('form0_form_visited', '1');
  body.append('_form_action', 'Save');
  for (const [name, value] of Object.entries(values)) {
    // eslint-disable-next-line eqeqeq -- the flag comes as 1, "1" or true
    if (value && values[`__asset__${name}`] == 1) body.append(`__upload__${name}`, await picturePart(value));
    else if (value != null) body.append(name, String(value));
  }
  return body;
}
