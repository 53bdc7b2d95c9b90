import { themedDrawing } from '@/frames/themedDrawing';
import Light from './empty_operations.svg';
import Dark from './empty_operations_dark.svg';

export const EmptyOperationsIcon = themedDrawing(Light, Dark);
