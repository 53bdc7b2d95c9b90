/*
 * Presses a rendered `CAction` and checks both the caller's handler and what reaches analytics.
 * Firebase and PostHog are replaced by mocks, while the analytics module between them and the
 * button is the real one.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { initPostHog } from '@/platform/analytics';
import { logFirebaseEvent } from '@/platform/firebaseAnalytics';
import { CAction, type CActionProps } from './CAction';
import { KText } from '../text/KText';

jest.mock('@/settings', () => ({ settings: { postHogKey: 'key' } }));
jest.mock('@/platform/firebaseAnalytics', () => ({ logFirebaseEvent: jest.fn() }));
jest.mock('posthog-react-native', () => ({
  PostHog: class {
    /**
     * Rejects instead of throwing, which makes this the failure that comes later.
     */
    capture = () => Promise.reject(new Error('offline'));
  },
}));

const logged = jest.mocked(logFirebaseEvent);

function press(props: CActionProps) {
  const onPress = jest.fn();
  render(
    <CAction onPress={onPress} {...props}>
      <KText>Open</KText>
    </CAction>,
  );
  fireEvent.click(screen.getByText('Open'));
  return onPress;
}

// A reset also removes the mock's implementation, so one that throws can't leak into another test.
beforeEach(() => logged.mockReset());

test.each([
  ['no parameters', { event: 'optionRow' }, []],
  ['empty parameters', { event: 'optionRow', eventParams: {} }, [['act_optionRow', {}]]],
  ['a long name', { event: 'x'.repeat(40), eventParams: { id: 1 } }, [[`act_${'x'.repeat(26)}`, { id: 1 }]]],
  ['a disabled target', { event: 'optionRow', eventParams: {}, isDisabled: true }, []],
])('what a press logs: %s', (_, props, events) => {
  // The long name is cut to 30 characters in all: "act_" and 26 of the 40 letters.
  expect(press(props)).toHaveBeenCalledTimes('isDisabled' in props ? 0 : 1);
  expect(logged.mock.calls).toEqual(events);
});

test('analytics that fail, at once or later, do not stop the press', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation(() => {});
  // The client has to be set up before the press for its `capture` to be reached.
  await initPostHog();
  logged.mockImplementation(() => {
    throw new Error('not started');
  });

  expect(press({ event: 'optionRow', eventParams: {}, postHogEvent: 'paid' })).toHaveBeenCalledTimes(1);
  // The PostHog rejection is reported only after the press has returned, hence the wait.
  await waitFor(() =>
    expect(errors.mock.calls.map(([message]) => message)).toEqual([
      'Analytics event failed:',
      'PostHog trackEvent error:',
    ]),
  );
});
