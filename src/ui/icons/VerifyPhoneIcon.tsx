/*
 * Builds the icon from its light and dark drawings with `themedDrawing`.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './verify_phone.svg';
import Dark from './verify_phone_dark.svg';

export const VerifyPhoneIcon = themedDrawing(Light, Dark);
