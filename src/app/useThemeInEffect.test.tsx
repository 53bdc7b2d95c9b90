import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/store/store';
import { userSetColorScheme } from '@/store/userSlice';
import { useSelectedTheme } from '@/ui/theme/useSelectedTheme';
import { useThemeInEffect } from './useThemeInEffect';

jest.mock('@/ui/theme/useSelectedTheme', () => ({ useSelectedTheme: jest.fn(() => 'light') }));
jest.useFakeTimers();

test('the theme follows the device once that has settled, and the person at once', () => {
  const store = createStore();
  const { rerender } = renderHook(useThemeInEffect, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  const theme = () => store.getState().user.theme;
  const select = (scheme: 'light' | 'dark') => {
    jest.mocked(useSelectedTheme).mockReturnValue(scheme);
    rerender();
  };
  expect(theme()).toBe(1);

  jest.advanceTimersByTime(1000);
  select('dark');
  jest.advanceTimersByTime(500);
  select('light');
  jest.advanceTimersByTime(500);
  select('dark');
  jest.advanceTimersByTime(999);
  expect(theme()).toBe(1);
  jest.advanceTimersByTime(1);
  expect(theme()).toBe(2);

  jest.mocked(useSelectedTheme).mockReturnValue('light');
  act(() => void store.dispatch(userSetColorScheme(1)));
  expect(theme()).toBe(1);

  // The person chooses the device's theme, which the device reports a little later.
  act(() => void store.dispatch(userSetColorScheme(0)));
  jest.advanceTimersByTime(100);
  select('dark');
  jest.advanceTimersByTime(0);
  expect(theme()).toBe(2);
});
