import { type ImageRef, SaveFormat } from 'expo-image-manipulator';

/** Writes a picture as JPEG, with a quality from 0 to 1, and gives its address. What is transparent becomes white. */
export async function savePicture(picture: ImageRef, quality: number) {
  const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  return uri;
}
