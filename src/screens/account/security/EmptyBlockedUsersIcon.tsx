/*
 * Joins the light and the dark drawing for the empty list into one themed component.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './blocked_users_empty.svg';
import Dark from './blocked_users_empty_dark.svg';

export const EmptyBlockedUsersIcon = themedDrawing(Light, Dark);
