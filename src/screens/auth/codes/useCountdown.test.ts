import { act, renderHook } from '@testing-library/react';
import { useCountdown } from './useCountdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test('the countdown follows the clock, rests at 0 and begins again', () => {
  const { result } = renderHook(() => useCountdown(120));
  wait(45);
  expect(result.current.left).toBe(75);
  // In the background timers stop, but the clock goes on.
  jest.setSystemTime(Date.now() + 60_000);
  wait(1);
  expect(result.current.left).toBe(14);
  // If people set the clock back, the countdown still ends.
  jest.setSystemTime(Date.now() - 86_400_000);
  wait(20);
  expect(result.current.left).toBe(0);
  act(() => result.current.restart());
  expect(result.current.left).toBe(120);
  wait(5);
  expect(result.current.left).toBe(115);
});
