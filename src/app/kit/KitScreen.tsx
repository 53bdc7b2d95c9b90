/*
 * Lists the sections of the kit as rows and opens the chosen one in KitSectionScreen; two more
 * rows lead to the other stacks. If the launch link names a section, the first of these screens to
 * mount goes straight there. That name is kept outside the component, because several stacks show
 * this screen.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { getLaunchLink } from '@/platform/links';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { KActionRow } from '@/ui/rows/KActionRow';
import { KitSwitches } from './KitSwitches';
import { sections } from './sections';

/** The section named in the address that the app was opened by; it opens only once. */
let firstSection = getLaunchLink().then((link) => decodeURIComponent(link?.split('/kit#')[1] ?? ''));

export function KitScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();

  // As an effect event it can use `navigation` without being a dependency, so the effect below
  // runs only on mounting.
  const openFirstSection = useEffectEvent(async () => {
    const name = await firstSection;
    // Emptied after use: otherwise the screen would jump to the section again when it mounts in
    // the second tab or in KitBackStack.
    firstSection = Promise.resolve('');
    // A link ending in `/kit#Buttons` gives "Buttons"; one without that part gives an empty text,
    // which names no section, and the list stays.
    if (name in sections) navigation.navigate('KitSectionScreen', { name });
  });

  useEffect(() => {
    openFirstSection();
  }, []);

  return (
    <NavBarScrollView contentContainerStyle={{ paddingHorizontal: 20 }}>
      <KitSwitches />
      {Object.keys(sections).map((name) => (
        <KActionRow key={name} label={name} onPress={() => navigation.navigate('KitSectionScreen', { name })} />
      ))}
      <KActionRow label="Stack with a way back" onPress={() => navigation.navigate('KitBackStack')} />
      <KActionRow label="Modal stack" onPress={() => navigation.navigate('KitModalStack')} />
    </NavBarScrollView>
  );
}
