/*
 * Runs the hook against the real store, with the push permission, the settings and the
 * registration mocked, and counts which of the two ways allow() takes. Each test sets a platform
 * and a permission through invite, and may change the permission later to imitate a choice made in
 * the settings.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { openAppSettings } from '@/platform/openAppSettings';
import type { PushPermission } from '@/platform/push';
import { registerForPush } from '@/screens/auth/signIn/registerForPush';
import { store } from '@/store/store';
import { usePushInvitation } from './usePushInvitation';

/**
 * Jest lifts the mock factories above this line and lets them use outside variables if their names
 * start with "mock". The value is read at each call, so tests can change it midway.
 */
let mockPermission: PushPermission;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.mock('@/platform/push', () => ({ getPushPermission: async () => mockPermission }));
jest.mock('@/platform/openAppSettings', () => ({ openAppSettings: jest.fn() }));
jest.mock('@/screens/auth/signIn/registerForPush', () => ({ registerForPush: jest.fn() }));

const registered = jest.mocked(registerForPush);
const settings = jest.mocked(openAppSettings);
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

async function invite(os: typeof Platform.OS, permission: PushPermission) {
  jest.replaceProperty(Platform, 'OS', os);
  mockPermission = permission;
  const { result } = renderHook(usePushInvitation, { wrapper });
  // The first check is asynchronous. Before it ends the hook doesn't know the permission yet, and
  // allow() on iOS would not see 'refused'.
  await waitFor(() => expect(result.current.isWanted).toBe(true));
  return result;
}

// Clears the calls but not the store: notifAsked stays 2 after the iPhone test, so a later test
// can't count on a first ask.
beforeEach(() => jest.clearAllMocks());

test.each(['android', 'ios'] as const)('refused on %s: opens the settings, then registers on return', async (os) => {
  const invitation = await invite(os, 'refused');
  await act(() => invitation.current.allow());
  expect([settings.mock.calls.length, registered.mock.calls.length]).toEqual([1, 0]);

  mockPermission = 'given';
  // Called twice below: the first return goes from 'refused' to 'given' and registers, the second
  // finds 'given' before and after, so the count stays 1.
  const comeBack = () => act(async () => document.dispatchEvent(new Event('visibilitychange')));
  await comeBack();
  await comeBack();
  expect(invitation.current.isWanted).toBe(false);
  expect(registered).toHaveBeenCalledTimes(1);
});

test('an iPhone asks by itself the first time, and only then', async () => {
  const invitation = await invite('ios', 'notAsked');
  await act(() => invitation.current.allow());
  expect([settings.mock.calls.length, registered.mock.calls.length]).toEqual([0, 1]);
  // The permission is still 'notAsked' here; what leads to the settings now is the notifAsked of 2
  // that the first call stored.
  await act(() => invitation.current.allow());
  expect([settings.mock.calls.length, registered.mock.calls.length]).toEqual([1, 1]);
});
