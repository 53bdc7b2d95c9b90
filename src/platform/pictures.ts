import { ImageManipulator } from 'expo-image-manipulator';
import {
  getMediaLibraryPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  PermissionStatus,
} from 'expo-image-picker';
import { askForCamera } from './askForCamera';
import { savePicture } from './savePicture';

export type PictureSource = 'library' | 'camera';

/** The local addresses of the chosen photos, which are unchanged; none if people cancel. */
export async function pickPictures(source: PictureSource, count: number): Promise<string[] | 'refused'> {
  try {
    const { assets } = await (source === 'camera' ? openCamera() : openLibrary(count));
    // Some photo pickers ignore `selectionLimit`.
    return (assets ?? []).slice(0, count).map(({ uri }) => uri);
  } catch (error) {
    if (await isRefused(source, error)) return 'refused';
    throw error;
  }
}

async function openCamera() {
  await askForCamera();
  return launchCameraAsync({ mediaTypes: 'images' });
}

const openLibrary = (count: number) =>
  launchImageLibraryAsync({
    mediaTypes: 'images',
    allowsMultipleSelection: count > 1,
    selectionLimit: Number.isFinite(count) ? count : 0,
    orderedSelection: true,
  });

async function isRefused(source: PictureSource, error: unknown) {
  // Judged by the camera's error code: up to Android 9 it also needs permission to write files.
  if (source === 'camera') return /PERMISSION/.test(String((error as { code?: unknown }).code));
  const { status } = await getMediaLibraryPermissionsAsync();
  return status === PermissionStatus.DENIED;
}

export type PictureLimits = { width: number; height: number; /** From 0 to 1. */ quality: number };

/** A copy as an upright JPEG within the limits, without metadata such as the location. */
export async function reducePicture(address: string, { width, height, quality }: PictureLimits) {
  const picture = await ImageManipulator.manipulate(address).renderAsync();
  const scale = Math.min(1, width / picture.width, height / picture.height);
  const reduced =
    scale < 1
      ? await ImageManipulator.manipulate(picture)
          .resize({ width: Math.round(picture.width * scale) })
          .renderAsync()
      : picture;
  const copy = await savePicture(reduced, quality);
  // A photo in memory takes 50 MB, and the next one may follow at once.
  for (const drawn of new Set([picture, reduced])) drawn.release();
  return copy;
}
