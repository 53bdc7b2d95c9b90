import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/store/store';
import { completeNUF } from '@/store/userSlice';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';
import { useRouteChanges } from './useRouteChanges';

let mockRoute = { key: '', name: '' };
jest.mock('@/routing/navigationRef', () => ({ navigationRef: { getCurrentRoute: () => mockRoute } }));
jest.mock('@/ui/sheets/closeAllOpenBottomSheets', () => ({ closeAllOpenBottomSheets: jest.fn() }));
jest.useFakeTimers();

test('after the first run each change of route settles by itself', () => {
  const store = createStore();
  const onSettled = jest.fn();
  const { result, unmount } = renderHook(() => useRouteChanges(onSettled), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  const show = (name: string, key = name) => {
    mockRoute = { key, name };
    result.current();
    jest.advanceTimersByTime(300);
  };

  show('HomeScreen');
  show('ItemViewScreen');
  jest.runAllTimers();
  expect(onSettled).not.toHaveBeenCalled();

  act(() => store.dispatch(completeNUF(1)));
  const start = performance.now();
  show('ItemViewScreen');
  show('HomeScreen');
  show('ItemViewScreen');
  expect(onSettled).not.toHaveBeenCalled();
  show('ItemViewScreen', 'another ad');
  jest.runAllTimers();
  expect(onSettled.mock.calls).toEqual([['HomeScreen'], ['ItemViewScreen'], ['ItemViewScreen']]);
  // Sheets that open during the wait stay open.
  expect(jest.mocked(closeAllOpenBottomSheets).mock.calls).toEqual([300, 600, 900].map((time) => [start + time]));

  show('HomeScreen');
  unmount();
  jest.runAllTimers();
  expect(onSettled).toHaveBeenCalledTimes(3);
});
