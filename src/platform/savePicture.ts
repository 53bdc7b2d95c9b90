import { type ImageRef, SaveFormat } from 'expo-image-manipulator';

/** Writes a picture as JPEG, with a quality from 0 to 1, and returns its URI. Transparent parts become white. */
export async function savePicture(picture: ImageRef, quality: number) {
  const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  return uri;
}
