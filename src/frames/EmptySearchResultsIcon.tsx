/*
 * Pairs the light and dark drawings for empty search results into one component.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from '@/img/empty_search_results.svg';
import Dark from '@/img/empty_search_results_dark.svg';

export const EmptySearchResultsIcon = themedDrawing(Light, Dark);
