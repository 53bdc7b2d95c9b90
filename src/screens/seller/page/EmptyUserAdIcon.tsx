/*
 * Joins the light and dark drawings shown when a seller's list is empty.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from '../icons/empty_user_ad.svg';
import Dark from '../icons/empty_user_ad_dark.svg';

export const EmptyUserAdIcon = themedDrawing(Light, Dark);
