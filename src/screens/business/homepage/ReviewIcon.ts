/*
 * Makes the review drawing into an icon component through `outlinedDrawing`.
 */
import { outlinedDrawing } from '@/ui/images/outlinedDrawing';
import Review from './review.svg';

export const ReviewIcon = outlinedDrawing(Review);
