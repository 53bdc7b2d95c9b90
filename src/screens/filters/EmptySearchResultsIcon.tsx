/*
 * Makes one icon out of a light and a dark drawing.
 */
import { themedDrawing } from '@/frames/themedDrawing';
import Light from './icons/empty_search_results.svg';
import Dark from './icons/empty_search_results_dark.svg';

export const EmptySearchResultsIcon = themedDrawing(Light, Dark);
