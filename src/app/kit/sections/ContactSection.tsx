/*
 * Two buttons open UserContactsScreen, one with no parameters and one with a returnTo that names
 * KitTabs as the screen to come back to.
 */
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';

/** The ways into the contacts of an account; "Session" signs in. */
export default function ContactSection() {
  const openRoute = useOpenRoute();
  const returnTo = { screen: 'KitTabs' };

  return (
    <View style={{ gap: 12 }}>
      <KButton type="secondary" title="All contacts" onPress={() => openRoute('UserContactsScreen')} />
      <KButton
        type="secondary"
        title="Confirm a phone and come back"
        onPress={() => openRoute('UserContactsScreen', { po: 1, armenianOnly: 0, returnTo })}
      />
    </View>
  );
}
