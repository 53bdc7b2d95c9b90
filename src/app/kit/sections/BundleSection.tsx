/*
 * Draws buttons that open the bundle and account plan screens by their route names.
 */
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';

/**
 * `as const` keeps the exact names, so that `openRoute` receives route names and not just any
 * text.
 */
const screens = ['MyBundlesListScreen', 'AddBundleScreen', 'UserAccountSelectionScreen'] as const;

/** The ways to bundles and account plans; "Session" signs in. */
export default function BundleSection() {
  const openRoute = useOpenRoute();

  // The last button reaches the plans inside the account tab; `initial: false` keeps that tab's
  // first screen beneath them.
  return (
    <View style={{ gap: 12 }}>
      {screens.map((name) => (
        <KButton key={name} type="secondary" title={name} onPress={() => openRoute(name)} />
      ))}
      <KButton
        type="secondary"
        title="Plans in the account tab"
        onPress={() => openRoute('AccountTab', { screen: 'UserAccountSelectionScreen', initial: false })}
      />
    </View>
  );
}
