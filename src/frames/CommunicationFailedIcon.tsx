/*
 * Pairs the light and dark drawings for failed communication into one component.
 */
import Light from '@/img/communication_failed.svg';
import Dark from '@/img/communication_failed_dark.svg';
import { themedDrawing } from '@/ui/images/themedDrawing';

export const CommunicationFailedIcon = themedDrawing(Light, Dark);
