/*
 * Plays leaving for a payment app and coming back, and counts how often setupPaymentRedirect runs
 * onPaid. noteHandOff stands for the leaving, subscribe for a screen that listens, and comeBack
 * hides and shows the page, with or without the link that marks the payment as completed. The
 * store and the hand-off code are real, while timers, page visibility and returnsByLink are under
 * the tests' control.
 */
import { setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { store } from '@/store/store';
import { noteHandOff } from './handOff';
import { setupPaymentRedirect } from './setupPaymentRedirect';

const mockSystem = { returnsByLink: true };
jest.mock('@/platform/paymentApps', () => ({
  // A getter, so that the value is read at each use: the mock is created during the imports,
  // before mockSystem has its value, and tests switch the platform later.
  get returnsByLink() {
    return mockSystem.returnsByLink;
  },
}));

jest.useFakeTimers();
jest.spyOn(console, 'warn').mockImplementation(() => {});
const visibility = jest.spyOn(document, 'visibilityState', 'get');

/**
 * Every subscription is kept here for afterEach to end; one left over would answer the returns of
 * later tests.
 */
const stops: (() => void)[] = [];
const onPaid = jest.fn();
const readWallet = jest.fn(async () => ({ data: { balance: '5,000 ֏' } }));

type Options = Parameters<typeof setupPaymentRedirect>[3];
/**
 * Idram is the default because its purchase doesn't wait for money to arrive; a test's own options
 * override it.
 */
const subscribe = (options?: Options) =>
  stops.push(setupPaymentRedirect('promotion', onPaid, readWallet, { isIdramSelected: true, ...options }));

async function comeBack({ hasLink = false } = {}) {
  visibility.mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  // The link is recorded while the page is still hidden, so the return to view finds the payment
  // completed.
  if (hasLink) store.dispatch(setLastStateBeforeAppRedirection({ isPaymentCompleted: true }));
  visibility.mockReturnValue('visible');
  document.dispatchEvent(new Event('visibilitychange'));
  // Moves no time, but lets the pending promises of the purchase run.
  await jest.advanceTimersByTimeAsync(0);
}

beforeEach(() => {
  mockSystem.returnsByLink = true;
  jest.clearAllMocks();
  noteHandOff({ screen: 'promotion', postId: 77 });
});
afterEach(() => stops.splice(0).forEach((stop) => stop()));

// The last value is the number of purchases. Where apps return by link, coming back without one
// proves nothing; on Android the return is enough. Ids are compared as strings, so '77' matches
// the stored 77.
test.each<[string, { isAndroid?: boolean; hasLink?: boolean; itemId?: number | string }, number]>([
  ['an iPhone, without a link', {}, 0],
  ['an iPhone, by the link', { hasLink: true }, 1],
  ['Android, without a link', { isAndroid: true }, 1],
  ['Android, for this ad', { isAndroid: true, itemId: '77' }, 1],
  ['Android, for another ad', { isAndroid: true, itemId: 78 }, 0],
])('back on %s', async (_, { isAndroid, hasLink, itemId }, purchases) => {
  mockSystem.returnsByLink = !isAndroid;
  subscribe({ itemId });
  await comeBack({ hasLink });
  expect(onPaid).toHaveBeenCalledTimes(purchases);
  expect(store.getState().app.data.lastStateBeforeAppRedirection?.screen).toBe(purchases ? null : 'promotion');
});

test('each payment gives one purchase, however many screens listen and however often people return', async () => {
  mockSystem.returnsByLink = false;
  // The wallet takes 500 ms, so the second return falls into a purchase under way. Of two
  // listeners and two returns, one claim wins; only a new hand-off allows another.
  readWallet.mockImplementationOnce(
    () => new Promise((resolve) => setTimeout(() => resolve({ data: { balance: '' } }), 500)),
  );
  subscribe();
  subscribe();
  await comeBack();
  await comeBack({ hasLink: true });
  await jest.advanceTimersByTimeAsync(1000);
  expect(onPaid).toHaveBeenCalledTimes(1);
  noteHandOff({ screen: 'promotion' });
  await comeBack();
  expect(onPaid).toHaveBeenCalledTimes(2);
});

test('a slow balance check after one payment doesn’t clear what is stored for the next', async () => {
  readWallet.mockImplementationOnce(
    () => new Promise((resolve) => setTimeout(() => resolve({ data: { balance: '' } }), 500)),
  );
  subscribe();
  await comeBack({ hasLink: true });
  // The next payment is noted while the first still waits for the wallet, so clearing the first at
  // 500 ms must spare this newer record.
  noteHandOff({ screen: 'renew', postId: 5 });
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.getState().app.data.lastStateBeforeAppRedirection).toMatchObject({ screen: 'renew', id: 5 });
});

// The mocked wallet holds 5,000: exactly enough for 5000, one short for 5001. Success passes an
// empty error, which clears an earlier one.
test.each([
  [5000, 1, ''],
  [5001, 0, expect.stringMatching(/./)],
])('Telcell’s money is counted after six seconds: of %i ֏, %i purchase', async (requiredAmount, purchases, error) => {
  const setIsPaymentLoading = jest.fn();
  const setPaymentProcessingError = jest.fn();
  const isNeedToRefillBalance = true;
  subscribe({
    isIdramSelected: false,
    isNeedToRefillBalance,
    requiredAmount,
    setIsPaymentLoading,
    setPaymentProcessingError,
  });
  await comeBack({ hasLink: true });
  // Unsubscribing after the return doesn't cancel the purchase that has begun.
  stops.splice(0).forEach((stop) => stop());
  await jest.advanceTimersByTimeAsync(5999);
  expect(setIsPaymentLoading.mock.calls).toEqual([[true]]);
  expect(onPaid).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  // Read once on the return and once more after the wait; the second balance decides.
  expect(readWallet).toHaveBeenCalledTimes(2);
  expect(setIsPaymentLoading).toHaveBeenLastCalledWith(false);
  expect(setPaymentProcessingError.mock.calls).toEqual([[error]]);
  expect(onPaid).toHaveBeenCalledTimes(purchases);
});
