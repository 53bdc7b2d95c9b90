/*
 * Joins the light and dark drawings for an empty search.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_search_filter.svg';
import Dark from './empty_search_filter_dark.svg';

export const EmptySearchFilterIcon = themedDrawing(Light, Dark);
