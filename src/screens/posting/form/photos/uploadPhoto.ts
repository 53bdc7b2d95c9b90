import { reduceForUpload } from '@/forms/pictures/reduceForUpload';
import type { AdForm } from '../createAdForm';
import { newPick, uploadPicture } from './uploadPicture';

export const photoLimits = { width: 1280, height: 960, quality: 0.9 };

/** Sends a photo that counts among the uploads already; it comes behind those that the form has. */
export async function uploadPhoto(form: AdForm, pick: string, uri: string) {
  const name = await uploadPicture('uploadItemImage', uri, pick);
  form.change(({ uploads, photos }) => ({
    uploads: uploads - 1,
    photos: name ? [...photos, { uri, name }] : photos,
  }));
}

/** The photos that the form opened with belong to the ad that moves to its category: this one gets copies. */
export async function copyPhotos(form: AdForm) {
  const { photos } = form.get();
  form.change(({ uploads }) => ({ photos: [], uploads: uploads + photos.length }));
  const pick = newPick();
  for (const { uri } of photos) await uploadPhoto(form, pick, await reduceForUpload(uri, photoLimits));
}
