/*
 * Plays through what becomes of a purchase when people leave for a payment app and come back with
 * or without the money. A fake phone holds the wallet's balance, `leave` notes the departure, and
 * `comeBack` hides and shows the document while money and link arrive. The results show in two
 * mocks: `bought` for what an open page did, and `told` for notices about purchases that no page
 * offers. `handOff` keeps the last departure between tests, so their order matters.
 */
import { PaymentMethodEnum } from '@/common/enums';
import { setLastStateBeforeAppRedirection, setUnfinishedPurchase } from '@/store/appSlice';
import { purchaseSent } from '@/store/purchasesSlice';
import { store } from '@/store/store';
import { addPage, followPayments, takeUnfinished } from './followPayments';
import { noteHandOff } from './handOff';

const { IDRAM, TELCELL } = PaymentMethodEnum;
const PRICE = 500;
const HOUR = 3_600_000;

const mockPhone = { returnsByLink: true, balance: 300 };
// A getter, so that a test can still switch the value after the modules have been imported.
jest.mock('@/platform/paymentApps', () => ({
  get returnsByLink() {
    return mockPhone.returnsByLink;
  },
}));
jest.mock('../paying/readWallet', () => ({ readWallet: async () => ({}), getBalance: () => mockPhone.balance }));

jest.useFakeTimers();
const visibility = jest.spyOn(document, 'visibilityState', 'get');
const wait = (time = 0) => jest.advanceTimersByTimeAsync(time);

const told = jest.fn();
const bought = jest.fn();
let closePages: (() => void)[] = [];
let stop: () => void;

/** Opens a page that promotes an ad for some days. */
const open = (days = 7, name: number | string = days) => {
  // All lengths share one `what`, but each has its own `chosen`. So pages for 7 and 14 days offer
  // the same purchase with different choices.
  const page = {
    what: 'top 77',
    chosen: `top 77 for ${days} days`,
    // The balance starts at 300 and the price is 500, so 200 more is exactly enough.
    buy: () => bought(mockPhone.balance < PRICE ? 'too little money' : name),
    showUnpaid: () => bought('no money yet'),
    wait: () => {},
  };
  const close = addPage(() => page);
  closePages.push(close);
  return close;
};

const leave = (method: PaymentMethodEnum = IDRAM, what = 'top 77') =>
  noteHandOff(method, { screen: 'promotion', what, chosen: `${what} for 7 days` });

/**
 * Money and link arrive while the app is hidden, so the return already finds both. The final
 * `wait` lets promises settle without moving the clock.
 */
async function comeBack({ money = 0, hasLink = false } = {}) {
  visibility.mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  mockPhone.balance += money;
  if (hasLink) store.dispatch(setLastStateBeforeAppRedirection({ isPaymentCompleted: true }));
  visibility.mockReturnValue('visible');
  document.dispatchEvent(new Event('visibilitychange'));
  await wait();
}

const follow = () => {
  stop = followPayments(() => {
    const purchase = takeUnfinished();
    if (purchase) told(purchase.what);
  });
};

beforeEach(() => {
  Object.assign(mockPhone, { returnsByLink: true, balance: 300 });
  jest.clearAllMocks();
});
// Closing a page starts `settle` again, which can wait 6 seconds for the booking and 6 more for
// the money. Waiting 20 seconds lets these timers run out before the next test.
afterEach(async () => {
  closePages.splice(0).forEach((close) => close());
  stop();
  await wait(20_000);
  store.dispatch(setUnfinishedPurchase(null));
});

// These come first: once people have left to pay, the app no longer counts as restarted.
test.each([
  ['the money is there: people are told', 200, ['top 77']],
  ['it isn’t: the purchase is forgotten', 0, []],
])('after a restart, %s', async (_, money, says) => {
  store.dispatch(setUnfinishedPurchase({ what: 'top 77', balance: 300 }));
  mockPhone.balance += money;
  follow();
  await wait(6000);
  // By now the purchase has been told or forgotten, so even 1000 more must not cause another
  // notice.
  mockPhone.balance += 1000;
  await comeBack();
  expect(told.mock.calls.flat()).toEqual(says);
});

test('after a restart without a valid session, people are told once they have signed in again', async () => {
  store.dispatch(setUnfinishedPurchase({ what: 'top 77', balance: 300 }));
  // NaN makes `hasMoneyCome` undefined, and `settle` then leaves the purchase in the store. The
  // second `follow` compares 500 with the stored 300 and tells people.
  mockPhone.balance = NaN;
  follow();
  await wait(6000);
  stop();
  mockPhone.balance = 500;
  follow();
  await wait();
  expect(told).toHaveBeenCalledTimes(1);
});

type Way = { isAndroid?: boolean; hasLink?: boolean; money?: number };
test.each<[string, Way, (number | string)[]]>([
  ['an iPhone, by the link', { hasLink: true, money: 200 }, [7]],
  ['an iPhone, by the link and without the money', { hasLink: true }, ['too little money']],
  ['an iPhone, without the link', { money: 200 }, []],
  ['an iPhone, without the link and the money', {}, ['no money yet']],
  ['Android', { isAndroid: true, money: 200 }, [7]],
  ['Android, without the money', { isAndroid: true }, ['too little money']],
])('back on %s: what the open page buys', async (_, { isAndroid = false, ...way }, purchases) => {
  // Where `returnsByLink` is false, the first return counts as coming from paying even without a
  // link. Otherwise the link is needed for the page to buy by itself, even if the money is there.
  mockPhone.returnsByLink = !isAndroid;
  follow();
  open();
  leave();
  // In a browser, people can close another page while they pay.
  open(14)();
  await wait(6000);
  await comeBack(way);
  await wait(6000);
  // Later returns say nothing, and don't buy by themselves.
  for (const money of [0, 500]) {
    await comeBack({ money });
    await wait(6000);
  }
  expect(bought.mock.calls.flat()).toEqual(purchases);
  expect(told).not.toHaveBeenCalled();
});

const buyByHand = (what = 'top 77') =>
  store.dispatch(purchaseSent({ what, purse: 'wallet', price: PRICE, balance: 500 }));

// A page buys only if its `chosen` is the one that people left for, but the same `what` is enough
// to hold back the notice. So after reopening with 14 days, nothing is bought and nobody is told.
test.each<[string, (close: () => void) => void, { buys?: (number | string)[]; says?: string[] }]>([
  ['wait', () => {}, { buys: [7] }],
  ['close the page', (close) => close(), { says: ['top 77'] }],
  ['open it again', (close) => [close(), open()], { buys: [7] }],
  ['open it a second time', () => open(7, 'second page'), { buys: ['second page'] }],
  ['open it with another choice', (close) => [close(), open(14)], {}],
  ['buy by hand', () => buyByHand(), {}],
  ['buy something else, and close the page', (close) => [buyByHand('top 78'), close()], { says: ['top 77'] }],
])('while Telcell’s money is on its way, people %s', async (_, act, { buys = [], says = [] }) => {
  follow();
  const close = open();
  leave(TELCELL);
  await comeBack({ hasLink: true, money: 200 });
  await wait(3000);
  act(close);
  // The booking ends 6000 ms after the return. At 3000 + 2999 = 5999 nothing may have happened,
  // although the money is already there; the next millisecond decides.
  await wait(2999);
  expect([bought.mock.calls, told.mock.calls]).toEqual([[], []]);
  await wait(1);
  expect(bought.mock.calls.flat()).toEqual(buys);
  expect(told.mock.calls.flat()).toEqual(says);
});

// Half an hour is within the `PATIENCE` of one hour, two hours are beyond it.
test.each([
  ['minutes', HOUR / 2, ['top 77']],
  ['hours', HOUR * 2, []],
])('people who closed the page without the money are told once if it comes within %s', async (_, time, says) => {
  follow();
  const close = open();
  leave();
  await comeBack({ hasLink: true });
  close();
  // Only after these 6 seconds does `settle` set `unpaidSince`, from which the hour is counted.
  await wait(6000);
  await wait(time);
  for (const money of [0, 200, 0]) await comeBack({ money });
  expect(told.mock.calls.flat()).toEqual(says);
});

test('of two payments for one purchase, the first counts, too', async () => {
  follow();
  const close = open();
  leave();
  await comeBack({ hasLink: true, money: 100 });
  // The balance is 400 now, but `noteHandOff` keeps the earlier 300 for the same `what`. With 400
  // noted, the second return would find no gain, and nobody would be told.
  leave();
  await comeBack({ hasLink: true });
  close();
  await wait();
  expect(told).toHaveBeenCalledTimes(1);
});
