/*
 * A stack of one screen, which pushes further copies of itself.
 */
import { createStack } from '@/frames/createStack';
import { KitModalScreen } from './KitModalScreen';

export default createStack({ KitModalScreen: { component: KitModalScreen, title: 'Modal' } });
