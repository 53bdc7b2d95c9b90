/*
 * Drives the hook on a fake clock, with a handle put into `sheetRef` by hand because no sheet is
 * rendered. One test checks the moment of opening, the other the two ways to cancel it.
 */
import { renderHook } from '@testing-library/react';
import type { KBottomSheetHandle } from './KBottomSheetHandle';
import { useDelayedOpen } from './useDelayedOpen';

jest.useFakeTimers();
// Moves the clock off 0, the handle's initial `openedAt`. The request then falls at 1000 and
// `present` at 1100, so a result of 1000 proves that the time of the request is kept.
jest.advanceTimersByTime(1000);

function openSheet() {
  const handle = { openedAt: 0, present: jest.fn(), dismiss: jest.fn() } as unknown as KBottomSheetHandle;
  const hook = renderHook(() => useDelayedOpen());
  hook.result.current.sheetRef.current = handle;
  hook.result.current.open();
  return { ...hook, handle };
}

test('the sheet opens after a delay, and remembers when that was requested', () => {
  const { handle } = openSheet();
  jest.advanceTimersByTime(99);
  expect(handle.present).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(handle.present).toHaveBeenCalledTimes(1);
  expect(handle.openedAt).toBe(1000);
});

test('closed or unmounted during the delay, it doesn’t open', () => {
  const closed = openSheet();
  closed.result.current.close();
  const gone = openSheet();
  gone.unmount();
  jest.runAllTimers();
  expect(closed.handle.present).not.toHaveBeenCalled();
  expect(gone.handle.present).not.toHaveBeenCalled();
});
