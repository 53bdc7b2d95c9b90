/*
 * Joins the light and dark message drawings in one themed component.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './no_message.svg';
import Dark from './no_message_dark.svg';

export const NoMessageIcon = themedDrawing(Light, Dark);
