import { requireNativeModule } from 'expo';
import type { savePicture as save } from './savePicture';

type Saver = { saveOnWhite: typeof save };

/** The picker's own way would make black of what is transparent. */
export const savePicture: typeof save = (picture, quality) =>
  requireNativeModule<Saver>('PictureSaver').saveOnWhite(picture, quality);
