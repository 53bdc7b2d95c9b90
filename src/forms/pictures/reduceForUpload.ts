import { type PictureLimits, reducePicture } from '@/platform/pictures';

/** A JPEG within the limits, or the original if reducing it fails. */
export const reduceForUpload = (address: string, limits: PictureLimits) =>
  reducePicture(address, limits).catch((error) => {
    console.error('Image resize error:', error);
    return address;
  });
