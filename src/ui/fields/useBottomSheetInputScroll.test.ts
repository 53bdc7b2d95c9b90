/*
 * Checks the scroll target around each threshold, and that unmounting cancels a waiting scroll.
 */
import { renderHook } from '@testing-library/react';
import { useBottomSheetInputScroll } from './useBottomSheetInputScroll';

jest.useFakeTimers();

// Thresholds are inclusive: 400 still adds 500, while 401 adds 300.
test.each([
  [400, {}, 900],
  [401, {}, 701],
  [491, {}, 691],
  [0, { offset1: 100 }, 100],
])('from %d, set to %j, it scrolls to %d', (scrollPosition, scrollConfig, y) => {
  const scrollTo = jest.fn();
  const scrollViewRef = { current: { scrollPosition, scrollTo } };
  const { result, unmount } = renderHook(() => useBottomSheetInputScroll({ scrollViewRef, scrollConfig }));

  result.current.handleFocus();
  jest.advanceTimersByTime(400);
  expect(scrollTo.mock.calls).toEqual([[{ y, animated: true }]]);

  // This second scroll is still waiting at the unmount, so the count stays at one.
  result.current.handleFocus();
  unmount();
  jest.runAllTimers();
  expect(scrollTo).toHaveBeenCalledTimes(1);
});
