import { withinTime } from '@/common/withinTime';
import { reduceForUpload } from '@/forms/pictures/reduceForUpload';
import { newPick } from '@/forms/pictures/useImagePicker';
import type { AdForm } from '../createAdForm';
import type { AdPhoto } from '../readDefinition';
import { isRemote, uploadPicture } from './uploadPicture';

export const photoLimits = { width: 1280, height: 960, quality: 0.9 };

/** In ms: how long a photo of another ad may take to load. */
const COPY_LIMIT = 20_000;

const reduceRemote = (uri: string) => withinTime(reduceForUpload(uri, photoLimits), COPY_LIMIT).catch(() => uri);

/**
 * Uploads a photo that already has its place among the others. It keeps the place if no answer comes, and is removed if
 * the server refuses it.
 */
function uploadPhoto(form: AdForm, photo: AdPhoto & { pick: number }) {
  let held: AdPhoto = photo;
  const isDeleted = () => !form.get().photos.includes(held);

  form.photoTasks.upload(async () => {
    if (isDeleted()) return undefined;
    const uri = isRemote(held.uri) ? await reduceRemote(held.uri) : held.uri;
    const { name, outcome } = await uploadPicture('uploadItemImage', uri, photo.pick);
    if (isDeleted()) return undefined;
    const next = { ...photo, uri, name, isLost: !name };
    const isKept = !!name || outcome === 'lost';
    form.change(({ photos }) => ({
      photos: photos.flatMap((other) => (other !== held ? other : isKept ? next : [])),
    }));
    held = next;
    return outcome;
  });
}

/** Uploads a new photo. Its place is behind those picked before, even if they arrive later. */
export function addPhoto(form: AdForm, uri: string, pick: number) {
  const photo = { uri, pick };
  form.change(({ photos }) => ({
    photos: [...photos, photo].sort((a, b) => (a.pick ?? 0) - (b.pick ?? 0)),
    hasEntries: true,
  }));
  uploadPhoto(form, photo);
}

/** Uploads the photos of a replaced ad again: the server will delete that ad together with its photos. */
export function copyPhotos(form: AdForm) {
  const pick = newPick();
  const photos = form.get().photos.map(({ uri }) => ({ uri, pick }));
  form.change({ photos });
  for (const photo of photos) uploadPhoto(form, photo);
}
