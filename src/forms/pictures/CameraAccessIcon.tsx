import { themedDrawing } from '@/frames/themedDrawing';
import Light from '@/img/camera_access.svg';
import Dark from '@/img/camera_access_dark.svg';

export const CameraAccessIcon = themedDrawing(Light, Dark);
