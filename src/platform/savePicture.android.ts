import { requireNativeModule } from 'expo';
import type { savePicture as save } from './savePicture';

type Saver = { saveOnWhite: typeof save };

/** The image manipulator would turn transparent pixels black. */
export const savePicture: typeof save = (picture, quality) =>
  requireNativeModule<Saver>('PictureSaver').saveOnWhite(picture, quality);
