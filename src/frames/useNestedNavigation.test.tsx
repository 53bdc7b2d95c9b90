/*
 * Renders a real native stack that starts with two screens, and lets each of them print whether
 * `canThisStackGoBack` holds for it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react';
import { useNestedNavigation } from './useNestedNavigation';

const Stack = createNativeStackNavigator();

const First = () => <p>{useNestedNavigation().canThisStackGoBack() ? 'First with a way back' : 'First'}</p>;
const Second = () => <p>{useNestedNavigation().canThisStackGoBack() ? 'Second with a way back' : 'Second'}</p>;

// Both screens share one stack state whose index is 1. Judged by that index, the first would claim
// a way back as well; its own position, 0, says otherwise.
test('only what lies over another screen has a way back, also when both were opened at once', () => {
  render(
    <NavigationContainer initialState={{ index: 1, routes: [{ name: 'First' }, { name: 'Second' }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="First" component={First} />
        <Stack.Screen name="Second" component={Second} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // `getByText` compares the whole text and throws without a match, so "First with a way back"
  // would fail here.
  screen.getByText('First');
  screen.getByText('Second with a way back');
});
