/*
 * Picks photos through a temporary file input and shrinks them on a canvas. Both steps answer with
 * blob addresses, which hold their data in memory until they are revoked or the page goes.
 */
import { browserKits } from './browserKits';
import type { PictureLimits, PictureSource } from './pictures';

export function pickPictures(source: PictureSource, count: number): Promise<string[] | 'refused'> {
  if (browserKits().refusesPictures) return Promise.resolve('refused');
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.multiple = source === 'library' && count > 1;
  if (source === 'camera') input.capture = 'environment';
  input.hidden = true;
  document.body.append(input);

  return new Promise<string[]>((resolve) => {
    // `multiple` sets no upper limit, so the surplus is cut off here.
    input.onchange = () => resolve([...(input.files ?? [])].slice(0, count).map((file) => URL.createObjectURL(file)));
    input.oncancel = () => resolve([]);
    // Runs within the call itself, with no await before it: browsers open a file picker only in
    // response to a press.
    input.click();
  }).finally(() => input.remove());
}

export async function reducePicture(address: string, { width, height, quality }: PictureLimits) {
  // Unlike `createImageBitmap`, an image also loads SVGs.
  const picture = new Image();
  // Must be set before `src`. A picture from another origin, loaded without it, would taint the
  // canvas, and `toBlob` would throw.
  picture.crossOrigin = 'anonymous';
  picture.src = address;
  await picture.decode();
  const { naturalWidth, naturalHeight } = picture;
  // The tighter limit wins, and 1 prevents enlarging: 4000 × 3000 within 1000 × 1000 gives 0.25,
  // so 1000 × 750.
  const scale = Math.min(1, width / naturalWidth, height / naturalHeight);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(naturalWidth * scale);
  canvas.height = Math.round(naturalHeight * scale);
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('The browser could not draw the picture');
  // In a JPEG, transparent parts would turn black.
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!blob) throw new Error('The browser could not write the picture');
  return URL.createObjectURL(blob);
}
