/*
 * Joins the light and dark drawings for an empty list of received reviews.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './icons/empty_received_suggestions.svg';
import Dark from './icons/empty_received_suggestions_dark.svg';

export const EmptyReceivedSuggestionsIcon = themedDrawing(Light, Dark);
