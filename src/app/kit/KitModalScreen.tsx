/*
 * Draws a modal page whose one button puts the same page on top again, so that a modal stack can
 * be tried at any depth.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { KButton } from '@/ui/buttons/KButton';

export function KitModalScreen() {
  // The button dispatches `push`, which adds a copy at each press even though this screen is
  // already in front.
  const navigation = useNavigation();

  return (
    <NavBarModalBaseView onClose={() => console.info('The modal stack was closed.')}>
      <View style={{ padding: 20 }}>
        <KButton
          type="primary"
          title="Next screen"
          fullWidth
          onPress={() => navigation.dispatch(StackActions.push('KitModalScreen'))}
        />
      </View>
    </NavBarModalBaseView>
  );
}
