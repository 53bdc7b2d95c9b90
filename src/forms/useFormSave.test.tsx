/*
 * Runs the save hook inside a real navigator, since what it does after a reply depends on which
 * screen is in front. `saveForm` opens the form, presses the button and holds the reply behind a
 * gate, so a test can change screens before the server answers.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { navigationRef } from '@/routing/navigationRef';
import { store } from '@/store/store';
import { createGate } from '../../test/createGate';
import { useFormSave } from './useFormSave';

const { Navigator, Screen } = createNativeStackNavigator();
const Nothing = () => null;
const post = jest.fn();

function Form() {
  const navigation = useNavigation();
  // As `onSaved` goes back, a finished save can be seen in the route names.
  const { buttonPress } = useFormSave({ post, onSaved: navigation.goBack, showsErrors: true });
  return <button onClick={buttonPress}>Save</button>;
}

const names = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

/** Opens the form and presses "Save". The returned function lets the server answer. */
function saveForm(reply: object) {
  const gate = createGate();
  post.mockReturnValue(gate.opened.then(() => ({ data: reply })));
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Navigator>
          <Screen name="Menu" component={Nothing} />
          <Screen name="Form" component={Form} />
          <Screen name="Ad" component={Nothing} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  );
  act(() => navigationRef.navigate('Form'));
  fireEvent.click(screen.getByText('Save'));
  return () =>
    act(async () => {
      // Opening the gate inside an async `act` lets the hook's steps after the reply run before
      // the test goes on.
      gate.open();
      await gate.opened;
    });
}

test('a form that was saved while another screen covered it closes when people are back, and only then', async () => {
  const answer = saveForm({});
  act(() => navigationRef.navigate('Ad'));
  await answer();
  expect(names()).toEqual(['Menu', 'Form', 'Ad']);

  // Leaving "Ad" brings the form to the front, which runs the waiting `onSaved`. That goes back
  // once more, so only "Menu" is left.
  await act(async () => navigationRef.goBack());
  expect(names()).toEqual(['Menu']);
  expect(post).toHaveBeenCalledTimes(1);
});

// The tests share one store and don't close the message box, so the case that expects none has to
// come first.
test.each([
  ['in the form', false, null],
  ['in a message box if people have left the form', true, 'Wrong password'],
])('a wrong field shows %s', async (_, isLeft, body) => {
  const answer = saveForm({ errors: { old: { message: 'Wrong password' } } });
  if (isLeft) act(() => navigationRef.goBack());
  await answer();
  expect(store.getState().overlay.message?.body ?? null).toBe(body);
});
