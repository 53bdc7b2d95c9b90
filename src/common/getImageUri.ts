import { isRecord } from './isRecord';

/** The address of a form's picture, which comes as a text or as a record. */
export function getImageUri(picture: unknown) {
  if (typeof picture === 'string') return picture;
  return isRecord(picture) && typeof picture.path === 'string' ? picture.path : undefined;
}
