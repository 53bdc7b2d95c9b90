/*
 * Joins the light and dark drawings of one icon into a single component.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './icons/verify_phone.svg';
import Dark from './icons/verify_phone_dark.svg';

export const VerifyPhoneIcon = themedDrawing(Light, Dark);
