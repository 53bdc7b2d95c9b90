/*
 * Joins a light and a dark drawing into one themed icon.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './icons/empty_user_reviews.svg';
import Dark from './icons/empty_user_reviews_dark.svg';

export const EmptyUserReviewsIcon = themedDrawing(Light, Dark);
