import type { Call, Texts } from './call';

/** The first bytes of a JPEG, PNG, GIF, WebP or HEIC. File names and types can't be trusted. */
const beginnings = /^(\xff\xd8\xff|\x89PNG|GIF8|RIFF.{4}WEBP|.{4}ftyp(hei|hev|mif|msf|avi))/s;

export const isPicture = (bytes: Buffer) => beginnings.test(bytes.toString('latin1', 0, 12));

export const noPicture: Texts = ['This file isn’t a picture', 'Этот файл — не изображение', 'Այս ֆայլը նկար չէ'];

/** Stores a picture, and returns its name. */
export function keepUpload({ state }: Call, bytes: Buffer) {
  const name = `upload${state.uploads.size + 1}`;
  state.uploads.set(name, bytes);
  return name;
}
