import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { KActionRow } from '@/ui/rows/KActionRow';
import { KitSwitches } from './KitSwitches';
import { sections } from './sections';

/** The section that the page was opened with; it opens only once. */
let firstSection = decodeURIComponent(window.location.hash.slice(1));

export function KitScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();

  const openFirstSection = useEffectEvent(() => {
    if (firstSection in sections) navigation.navigate('KitSectionScreen', { name: firstSection });
    firstSection = '';
  });

  useEffect(() => openFirstSection(), []);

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
