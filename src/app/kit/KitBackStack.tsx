/*
 * Puts the kit's screens into another stack with `showBack` set, which KitScreen opens.
 */
import { createStack } from '@/frames/createStack';
import { kitScreens } from './kitScreens';

export default createStack(kitScreens, { showBack: true });
