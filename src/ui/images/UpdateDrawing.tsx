import Dark from '@/img/update_dark.svg';
import Light from '@/img/update_light.svg';
import { themedDrawing } from './themedDrawing';

export const UpdateDrawing = themedDrawing(Light, Dark);
