import { reduceForUpload } from '@/forms/pictures/reduceForUpload';
import type { AdForm } from '../createAdForm';
import { newPick, uploadPicture } from './uploadPicture';

export const photoLimits = { width: 1280, height: 960, quality: 0.9 };

/** Uploads a photo that `uploads` already counts, and puts it behind the others. */
export async function uploadPhoto(form: AdForm, pick: string, uri: string) {
  const name = await uploadPicture('uploadItemImage', uri, pick);
  form.change(({ uploads, photos }) => ({
    uploads: uploads - 1,
    photos: name ? [...photos, { uri, name }] : photos,
  }));
}

/** Uploads copies of the photos of an ad that moves here: the old ad will be deleted with its own. */
export async function copyPhotos(form: AdForm) {
  const { photos } = form.get();
  form.change(({ uploads }) => ({ photos: [], uploads: uploads + photos.length }));
  const pick = newPick();
  for (const { uri } of photos) await uploadPhoto(form, pick, await reduceForUpload(uri, photoLimits));
}
