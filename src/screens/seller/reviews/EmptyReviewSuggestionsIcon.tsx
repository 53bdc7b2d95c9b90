/*
 * Joins the light and dark drawings shown when nobody can be reviewed.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './icons/empty_review_suggestions.svg';
import Dark from './icons/empty_review_suggestions_dark.svg';

export const EmptyReviewSuggestionsIcon = themedDrawing(Light, Dark);
