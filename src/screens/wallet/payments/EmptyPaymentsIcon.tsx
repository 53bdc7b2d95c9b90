/*
 * Pairs a light and a dark drawing into one icon component.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_payments.svg';
import Dark from './empty_payments_dark.svg';

export const EmptyPaymentsIcon = themedDrawing(Light, Dark);
