/*
 * Defines the routes that the kit's tabs and KitBackStack share; a section's title is its `name`
 * parameter.
 */
import { pickerRoutes } from '../appRoutes';
import { KitScreen } from './KitScreen';
import { KitSectionScreen } from './KitSectionScreen';

export const kitScreens = {
  KitScreen: { component: KitScreen, title: 'Kit' },
  KitSectionScreen: { component: KitSectionScreen, title: ({ name }: { name: string }) => name },
  ListBoxScreen: pickerRoutes.ListBoxScreen,
};
