/*
 * Joins the light and dark recently viewed drawings through `themedDrawing`.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_recently_viewed.svg';
import Dark from './empty_recently_viewed_dark.svg';

export const EmptyRecentlyViewedIcon = themedDrawing(Light, Dark);
