import { filePart } from '@/platform/filePart';
import { getImageUri } from './getImageUri';

type PictureRecord = { path?: string; uri?: string; sourceURL?: string; mime?: string; type?: string };

const PICTURE_TYPE = 'image/jpeg';

/**
 * How the values of a form are written; the server reads each form in its own way.
 * - `files`: pictures as files, a deleted one as an empty text
 * - `page`: the same, but a deleted picture as the word "null" in the place of its file
 * - `plain`: pictures as their addresses
 * - `typed`: the same, with lists and records as JSON, dates in ISO 8601, and empty texts for what is missing
 * - `blank`: pictures as their addresses, and an empty text also for 0
 */
type Encoding = 'files' | 'page' | 'plain' | 'typed' | 'blank';

type FormDataOptions = {
  /** "Save" changes what is there, "Send" hands in something new. */
  action?: 'Save' | 'Send';
  encoding?: Encoding;
};

/** The multipart body that saves a form which the server describes. */
export async function getFormData(
  values: Record<string, unknown>,
  { action = 'Save', encoding = 'files' }: FormDataOptions = {},
) {
  const body = new FormData();
  body.append('_form_confirm', '0');
  if (action === 'Save') body.append('postform_visited', '1');
  body.append('form0_form_visited', '1');
  body.append('_form_action', action);

  const sendsFiles = encoding === 'files' || encoding === 'page';
  const parts = Object.entries(values).map(async ([name, value]): Promise<[string, string | Blob | undefined]> => {
    // eslint-disable-next-line eqeqeq -- the flag comes as 1, "1" or true
    const isPicture = values[`__asset__${name}`] == 1;
    if (isPicture && sendsFiles && value) return [`__upload__${name}`, await picturePart(value)];
    if (isPicture && encoding === 'page') return [`__upload__${name}`, 'null'];
    return [name, writeValue(isPicture ? (getImageUri(value) ?? value) : value, encoding)];
  });
  for (const [name, part] of await Promise.all(parts)) if (part !== undefined) body.append(name, part);
  return body;
}

function writeValue(value: unknown, encoding: Encoding): string | Blob | undefined {
  if (encoding === 'blank') return value ? String(value) : '';
  if (encoding !== 'typed') return value === null || value === undefined ? undefined : String(value);
  if (value instanceof Blob) return value;
  if (value instanceof Date) return value.toISOString();
  return typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value ?? '');
}

/** Schemes of photos on the device. */
const onDevice = /^(file|content|ph|blob|data):/i;

async function picturePart(picture: unknown): Promise<Blob | undefined> {
  if (picture instanceof Blob) return picture;
  const { path, uri, sourceURL, mime, type } = (
    typeof picture === 'string' ? { path: picture } : picture
  ) as PictureRecord;
  const address = path ?? uri ?? sourceURL;
  if (!address) return undefined;
  try {
    return await filePart(address, mime ?? type ?? PICTURE_TYPE);
  } catch (error) {
    // A new photo must not get lost unnoticed. An unchanged one may be left out: the server keeps the one it has.
    if (onDevice.test(address)) throw error;
    return undefined;
  }
}
