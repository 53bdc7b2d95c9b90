/*
 * Joins the light and dark drawings into one component through `themedDrawing`.
 */
import { themedDrawing } from '@/frames/themedDrawing';
import Light from './icons/empty_ad.svg';
import Dark from './icons/empty_ad_dark.svg';

export const EmptyAdIcon = themedDrawing(Light, Dark);
