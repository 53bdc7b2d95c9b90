/*
 * Pairs the light and dark drawings for an empty inbox.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_messages.svg';
import Dark from './empty_messages_dark.svg';

export const EmptyMessagesIcon = themedDrawing(Light, Dark);
