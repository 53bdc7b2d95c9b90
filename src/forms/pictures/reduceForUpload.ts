import { type PictureLimits, reducePicture } from '@/platform/pictures';

/** A JPEG within the limits; what can't be drawn is sent as it is. */
export const reduceForUpload = (address: string, limits: PictureLimits) =>
  reducePicture(address, limits).catch((error) => {
    console.error('Image resize error:', error);
    return address;
  });
