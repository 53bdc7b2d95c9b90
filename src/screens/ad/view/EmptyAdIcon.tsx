/*
 * Joins a light and a dark drawing into one icon.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_ad.svg';
import Dark from './empty_ad_dark.svg';

export const EmptyAdIcon = themedDrawing(Light, Dark);
