/*
 * Takes one early-openings queue through three cases in a row: closed again before it is carried
 * out, asked for on a route no longer in front, and asked for on the current one. Only the last
 * may reach the hook's handle.
 */
import { renderHook } from '@testing-library/react';
import { carryOutEarlyOpenings, loginBottomSheetRef } from './sheetRefs';
import { useSheetReference } from './useSheetReference';

let mockRouteKey = 'home';
// Reads the variable at each call, so changing it later moves to another screen.
jest.mock('@/routing/navigationRef', () => ({ navigationRef: { getCurrentRoute: () => ({ key: mockRouteKey }) } }));

test('a sheet opened before it is mounted opens once it is, if the same screen is still in front', () => {
  const openings: unknown[] = [];
  loginBottomSheetRef.current?.open('Account');
  loginBottomSheetRef.current?.close();
  carryOutEarlyOpenings();

  loginBottomSheetRef.current?.open('Favorites');
  mockRouteKey = 'ad';
  carryOutEarlyOpenings();

  loginBottomSheetRef.current?.open('Messages');
  renderHook(() => useSheetReference(loginBottomSheetRef, { open: (place) => openings.push(place), close: () => {} }));
  carryOutEarlyOpenings();
  expect(openings).toEqual(['Messages']);
});
