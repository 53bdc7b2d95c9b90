/*
 * Joins the light and dark users drawings through `themedDrawing`.
 */
import { themedDrawing } from '@/ui/images/themedDrawing';
import Light from './empty_users.svg';
import Dark from './empty_users_dark.svg';

export const EmptyUsersIcon = themedDrawing(Light, Dark);
