/*
 * Joins the light and dark drawings for an empty wallet log.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_operations.svg';
import Dark from './empty_operations_dark.svg';

export const EmptyOperationsIcon = themedDrawing(Light, Dark);
