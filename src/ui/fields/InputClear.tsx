/*
 * Pairs the light and dark drawings of the clear icon.
 */
import Light from '@/img/inputs/clear.svg';
import Dark from '@/img/inputs/clear_dark.svg';
import { themedDrawing } from '../images/themedDrawing';

export const InputClear = themedDrawing(Light, Dark);
