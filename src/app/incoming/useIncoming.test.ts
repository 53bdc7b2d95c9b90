/*
 * Runs `useIncoming` with `processDeepLink` and `hasTabs` mocked, so that the calls to `followed`
 * show which links got through. Links arrive as `kelvo:link` events on the window, and the real
 * store carries the payment actions to the hook's listener.
 */
import { renderHook } from '@testing-library/react';
import { hasTabs } from '@/routing/hasTabs';
import { setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { store } from '@/store/store';
import { processDeepLink } from './processDeepLink';
import { useIncoming } from './useIncoming';

// Tabs are there by default; a test takes them away for a single call.
jest.mock('@/routing/hasTabs', () => ({ hasTabs: jest.fn(() => true) }));
jest.mock('./processDeepLink', () => ({ processDeepLink: jest.fn() }));

const followed = jest.mocked(processDeepLink);
const send = (detail: string) => window.dispatchEvent(new CustomEvent('kelvo:link', { detail }));

/**
 * The event is handled before `dispatchEvent` returns, so the listener still reads "hidden", and
 * the real getter can be restored at once.
 */
function goToBackground() {
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  visibility.mockRestore();
}

// `mockClear` forgets the calls but keeps the mock, so each test counts from zero.
beforeEach(() => followed.mockClear());

test('the link that starts the app is followed once, later ones again after a stay in the background', async () => {
  const launchLink = 'kelvo://item/1';
  Object.assign(window, { kelvoKits: { launchLink } });
  const { rerender, unmount } = renderHook(({ isReady }) => useIncoming(isReady), {
    initialProps: { isReady: false },
  });
  expect(followed).not.toHaveBeenCalled();
  rerender({ isReady: true });
  await Promise.resolve();
  // The launch link now comes as an event too; whichever delivery is first, the other is ignored.
  send(launchLink);
  expect(followed.mock.calls).toEqual([[launchLink]]);

  goToBackground();
  send(launchLink);
  send('kelvo://item/2');
  send('kelvo://item/2');
  // One call from before the background, then `item/1` again and `item/2` once: the set was
  // emptied, and the repeat of `item/2` is still dropped.
  expect(followed).toHaveBeenCalledTimes(3);

  jest.mocked(hasTabs).mockReturnValueOnce(false);
  send('kelvo://item/3');
  unmount();
  send('kelvo://item/4');
  expect(followed).toHaveBeenCalledTimes(3);
});

test('a second payment comes back by the same link', () => {
  const back = 'kelvo://payment/idram';
  const { unmount } = renderHook(() => useIncoming(true));
  for (const screen of ['add', 'renew'] as const) {
    store.dispatch(setLastStateBeforeAppRedirection({ screen, id: 1, isPaymentCompleted: null }));
    send(back);
    // `processDeepLink` is mocked here. In the app, it does this.
    store.dispatch(setLastStateBeforeAppRedirection({ isPaymentCompleted: true }));
    // An action without `screen` doesn't release the link, so this repeat is dropped. Only the
    // next round's action, which names a screen, lets it through again.
    send(back);
  }
  expect(followed.mock.calls).toEqual([[back], [back]]);
  unmount();
});
