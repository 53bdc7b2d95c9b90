import { themedDrawing } from '@/frames/themedDrawing';
import Light from './icons/verify_phone.svg';
import Dark from './icons/verify_phone_dark.svg';

export const VerifyPhoneIcon = themedDrawing(Light, Dark);
