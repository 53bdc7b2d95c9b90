/*
 * Plays the way back from the confirmation to the preview in a real stack navigator. The button
 * calls `showOutcome` directly, so no request is sent, and `useMadeAd` has to react when the
 * preview gets the focus again.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { navigationRef } from '@/routing/navigationRef';
import type { Navigation } from '@/routing/openRoute';
import { store } from '@/store/store';
import { showOutcome } from './postAd';
import { useMadeAd } from './useMadeAd';

const { Navigator, Screen } = createNativeStackNavigator();
const Nothing = () => null;
/**
 * The preview's route needs this `formId` in its params, because `openConfirmation` looks there
 * for the place to insert its page.
 */
const FORM = { formId: 5 };

function Preview() {
  const navigation = useNavigation<Navigation>();
  useMadeAd(FORM.formId);
  return <button onClick={() => showOutcome(navigation, FORM.formId, { message: 'Online' })}>Post</button>;
}

test('a confirmation that the back key has closed shows again, so that nobody posts the ad twice', () => {
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Navigator>
          <Screen name="ItemAddPreviewScreen" component={Preview} initialParams={FORM} />
          <Screen name="ItemAddConfirmationScreen" component={Nothing} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  );
  fireEvent.click(screen.getByText('Post'));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ message: 'Online' });
  // Going back focuses the preview. Form 5 is in `postedForms` by now, so `useMadeAd` calls
  // `showOutcome` with an empty reply, and the general success text replaces 'Online'.
  act(() => navigationRef.goBack());
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'ItemAddConfirmationScreen',
    params: { message: 'Your Ad was successfully activated.' },
  });
});
