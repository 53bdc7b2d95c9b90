/*
 * Joins the light and dark drawings into one component for the theme.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from '@/img/camera_access.svg';
import Dark from '@/img/camera_access_dark.svg';

export const CameraAccessIcon = themedDrawing(Light, Dark);
