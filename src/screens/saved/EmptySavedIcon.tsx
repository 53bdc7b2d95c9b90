/*
 * Joins the light and dark saved drawings through `themedDrawing`.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_saved.svg';
import Dark from './empty_saved_dark.svg';

export const EmptySavedIcon = themedDrawing(Light, Dark);
