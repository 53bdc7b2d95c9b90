/*
 * Checks how idramPay and telcellPay turn a hand-off into an opened app, a stored record and a
 * message. The platform's launchers and the creation of a bill are mocked, while the store is
 * real, so results are read from the mocks' calls, the record and the overlay. The tests share
 * that store, and beforeEach resets what they read from it.
 */
import { walletApi } from '@/api/endpoints/wallet';
import i18n from '@/i18n/i18n';
import * as apps from '@/platform/paymentApps';
import { setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { closeOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { setUserData } from '@/store/userSlice';
import { idramPay, telcellPay } from './payByApp';

jest.mock('@/platform/paymentApps', () => ({
  canOpenPaymentApp: jest.fn(async () => true),
  openPaymentApp: jest.fn(async () => {}),
  launchTelcell: jest.fn(async () => {}),
}));

const { canOpenPaymentApp, openPaymentApp, launchTelcell } = jest.mocked(apps);
const bill = jest.spyOn(walletApi.endpoints.createTelcellBill, 'initiate');
/**
 * The store runs what `initiate` returns as a thunk, so the mock gives an async function whose
 * promise holds the reply.
 */
const answerBill = (data: unknown) => bill.mockReturnValue((async () => ({ data })) as never);
const record = () => store.getState().app.data.lastStateBeforeAppRedirection;
const message = () => store.getState().overlay.message?.title;

beforeEach(() => {
  jest.clearAllMocks();
  for (const kind of ['error', 'warn'] as const) jest.spyOn(console, kind).mockImplementation(() => {});
  store.dispatch(setUserData({ id: 7 }));
  // The record starts as that of a completed payment, so a test can see that the next hand-off
  // sets isPaymentCompleted back to null.
  store.dispatch(setLastStateBeforeAppRedirection({ screen: null, id: null, isPaymentCompleted: true }));
  store.dispatch(closeOverlay());
});

// parseInt cuts '250.7' to 250 and makes NaN of 'abc', which fails the range check. 199 and 100001
// lie outside the limits, 200 still inside.
test.each([
  [199, undefined],
  ['abc', undefined],
  [100001, undefined],
  ['250.7', 'amount=250&'],
  [200, 'amount=200&'],
])('an amount of %p opens Idram with %s', async (amount, part) => {
  await idramPay({ amount, screen: 'renew', postId: 77 });
  expect(openPaymentApp.mock.calls.map(([link]) => link)).toEqual(part ? [expect.stringContaining(part)] : []);
  expect(record()?.screen).toBe(part ? 'renew' : null);
});

test('leaving for a payment app stores what is paid for, and nothing of the last payment', async () => {
  await idramPay({ amount: 500, screen: 'combo' });
  expect(record()).toEqual({ screen: 'combo', id: null, isPaymentCompleted: null });
  expect(openPaymentApp.mock.calls[0][0]).toMatch(/^idramapp:\/\/payment\?.*&title=IDWM-7-\d+&/);
});

test('without Idram people see an error, nothing is stored, and the log doesn’t say who pays how much', async () => {
  // The link stands twice in this message, so everything from the first one on has to go; cutting
  // out a single link would leave the amount in the log.
  const refuse = async (link: string) => Promise.reject(new Error(`Could not open URL '${link}': no app for ${link}`));
  // The app is opened even after the search for it has failed, so both calls reject and both are
  // logged.
  canOpenPaymentApp.mockImplementationOnce(refuse);
  openPaymentApp.mockImplementationOnce(refuse);
  await idramPay({ amount: 500, screen: 'combo' });
  expect(message()).toBe(i18n.t('error_cannot_launch_app'));
  expect(record()?.screen).toBe(null);
  const logged = jest.mocked(console.error).mock.calls.map((words) => words.join(' '));
  expect(logged).toEqual([
    "Looking for the payment app failed: Error: Could not open URL '…",
    "Error launching Idram: Error: Could not open URL '…",
  ]);
});

// An id may be a number or a string, with a plus sign or as a bare 0. The leading zero makes '012'
// a message instead, and null, which holds no message, falls back to server_error.
test.each([
  [70000001, '70000001', undefined],
  ['+12', '+12', undefined],
  ['0', '0', undefined],
  ['012', undefined, '012'],
  ['Too many bills today', undefined, 'Too many bills today'],
  [{ error_msg: 'Log in first' }, undefined, 'Log in first'],
  [null, undefined, 'server_error'],
])('Telcell is opened on the bill %j as %s', async (reply, invoice, refusal) => {
  answerBill(reply);
  await telcellPay({ amount: 500, screen: 'renew', postId: 77 });
  expect(launchTelcell?.mock.calls ?? []).toEqual(invoice ? [[invoice]] : []);
  expect(record()?.id).toBe(invoice ? 77 : null);
  expect(message()).toBe(refusal && i18n.t(refusal as 'server_error'));
});

test('on Android without Telcell people see an error, and what is paid for stays stored', async () => {
  answerBill(12);
  // The record is written before the launch, so a rejected launch doesn't take it back.
  launchTelcell?.mockRejectedValueOnce(new Error('Not here'));
  await telcellPay({ amount: 500, screen: 'renew', postId: 77 });
  expect(message()).toBe(i18n.t('error_cannot_launch_app'));
  expect(record()).toMatchObject({ screen: 'renew', id: 77 });
});

test('a second press during the first payment creates no second bill', async () => {
  answerBill(12);
  // The first call sets the shared flag before it first waits, so the other two, Idram's included,
  // return at once. When it is done the flag is free again, and the next press creates the second
  // bill.
  await Promise.all([telcellPay({ amount: 500 }), telcellPay({ amount: 500 }), idramPay({ amount: 500 })]);
  expect(bill).toHaveBeenCalledTimes(1);
  expect(openPaymentApp).not.toHaveBeenCalled();
  await telcellPay({ amount: 500 });
  expect(bill).toHaveBeenCalledTimes(2);
});
