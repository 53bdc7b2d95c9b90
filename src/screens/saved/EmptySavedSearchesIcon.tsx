/*
 * Joins the light and dark searches drawings through `themedDrawing`.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_searches.svg';
import Dark from './empty_searches_dark.svg';

export const EmptySavedSearchesIcon = themedDrawing(Light, Dark);
