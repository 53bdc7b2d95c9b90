/*
 * Runs the overlay reducer over short lists of actions and checks the final state: what the
 * loading veil clears, what a dialog leaves open, and that payloads aren't frozen.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import reducer, {
  openCalendarOverlay,
  openMessageOverlay,
  openPickerOverlay,
  showLoadingOverlay,
  type OverlayState,
} from './overlaySlice';

/**
 * The explicit undefined makes the first action run on the reducer's own initial state; without
 * it, `reduce` would take that action for the state.
 */
const after = (...actions: UnknownAction[]) =>
  actions.reduce<OverlayState | undefined>(reducer, undefined) as OverlayState;

test('the veil clears what it covers, except a calendar', () => {
  const veil = [showLoadingOverlay(true), showLoadingOverlay(false)];
  const state = after(openCalendarOverlay({ markedDates: [] }), openMessageOverlay({ title: 'Hello' }), ...veil);
  expect(state).toMatchObject({ active: false, message: null, calendar: { markedDates: [] } });
});

test('a dialog ends the veil and leaves other dialogs in place', () => {
  const state = after(
    showLoadingOverlay(true),
    openPickerOverlay({ title: 'Days' }),
    openMessageOverlay({ title: 'Hello' }),
  );
  expect(state).toMatchObject({ active: false, picker: { title: 'Days' }, message: { title: 'Hello' } });
});

test('what callers hand over stays theirs to change', () => {
  const message = { title: 'Hello' };
  after(openMessageOverlay(message));
  expect(Object.isFrozen(message)).toBe(false);
});
