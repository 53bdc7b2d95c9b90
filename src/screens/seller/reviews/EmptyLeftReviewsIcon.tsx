/*
 * Joins the light and dark drawings for an empty list of written reviews.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './icons/empty_left_reviews.svg';
import Dark from './icons/empty_left_reviews_dark.svg';

export const EmptyLeftReviewsIcon = themedDrawing(Light, Dark);
