/*
 * Shows the section named by the route's `name`, below the theme and language switches.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { Suspense } from 'react';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { KitSwitches } from './KitSwitches';
import { sections, type SectionName } from './sections';

export function KitSectionScreen() {
  const { params } = useRoute<RouteProp<{ KitSectionScreen: { name: SectionName } }>>();
  // The component is lazy: while its code loads, `Suspense` shows nothing in its place, but the
  // switches outside it stay usable.
  const Section = sections[params.name];

  return (
    <NavBarKeyboardAwareScrollView contentContainerStyle={{ paddingHorizontal: 20 }}>
      <KitSwitches />
      <Suspense>
        <Section />
      </Suspense>
    </NavBarKeyboardAwareScrollView>
  );
}
