import { isRecord } from './isRecord';

/** Where the picture of a form lies: it comes as a text or as a record. */
export function getImageUri(picture: unknown) {
  if (typeof picture === 'string') return picture;
  return isRecord(picture) && typeof picture.path === 'string' ? picture.path : undefined;
}
