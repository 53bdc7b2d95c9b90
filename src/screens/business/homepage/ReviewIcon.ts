import { outlinedDrawing } from '@/frames/outlinedDrawing';
import Review from './review.svg';

export const ReviewIcon = outlinedDrawing(Review);
