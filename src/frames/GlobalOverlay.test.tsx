/*
 * Renders the overlay with a mocked Reanimated and checks that React Native can parse the veil's
 * colour.
 */
import { render } from '@testing-library/react';
import { processColor } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { GlobalOverlay } from './GlobalOverlay';

const mockVeil = jest.fn();
jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual('react-native-reanimated/mock'),
  // JavaScript prints this number as 3.28e-7, so it shows whether an exponent gets into the colour
  // string.
  useSharedValue: () => ({ get: () => 3.28e-7, set: () => {} }),
  useAnimatedStyle: (style: () => object) => mockVeil(style()),
}));

test('the colour of a nearly transparent veil is valid on phones', () => {
  render(<GlobalOverlay />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  expect(processColor(mockVeil.mock.lastCall[0].backgroundColor)).toBe(0);
});
