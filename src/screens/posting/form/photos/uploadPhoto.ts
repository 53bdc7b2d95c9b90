import { reduceForUpload } from '@/forms/pictures/reduceForUpload';
import type { AdForm } from '../createAdForm';
import type { AdPhoto } from '../readDescription';
import { newPick, uploadPicture } from './uploadPicture';

export const photoLimits = { width: 1280, height: 960, quality: 0.9 };

/** Uploads a photo that already has its place among the others; after a failure it is removed. */
async function uploadPhoto(form: AdForm, photo: AdPhoto, uri: string, pick: string) {
  const { name, showFailure } = await uploadPicture('uploadItemImage', uri, pick);
  form.change(({ photos }) => ({
    photos: photos.flatMap((other) => (other !== photo ? other : name ? { ...photo, uri, name } : [])),
  }));
  return showFailure;
}

/** Uploads a new photo. Its place is behind those picked before, even if they arrive later. */
export function addPhoto(form: AdForm, pick: string, uri: string) {
  const photo: AdPhoto = { uri, pick: Number(pick) };
  form.change(({ photos }) => ({ photos: [...photos, photo].sort((a, b) => (a.pick ?? 0) - (b.pick ?? 0)) }));
  form.photoTasks.add(uploadPhoto(form, photo, uri, pick));
}

/**
 * Uploads copies of the photos of an ad that is posted again in another category: the old ad will be deleted together
 * with its photos.
 */
export async function copyPhotos(form: AdForm) {
  const photos = form.get().photos.map(({ uri }): AdPhoto => ({ uri }));
  form.change({ photos });
  const pick = newPick();
  for (const photo of photos) {
    const copy = uploadPhoto(form, photo, await reduceForUpload(photo.uri, photoLimits), pick);
    form.photoTasks.add(copy);
    await copy;
  }
}
