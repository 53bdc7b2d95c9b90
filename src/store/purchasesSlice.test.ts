/*
 * Plays each purchase story as a list of steps on a fresh store, then compares which of three
 * purchases `isMade` reports. Some steps dispatch the purchase actions; others put a server reply
 * into the RTK Query cache with `upsertQueryData`, whose fulfilled action runs the slice's
 * matchers without a request. The order of steps matters, since a reply is compared only with
 * purchases already recorded.
 */
import { myItemsApi } from '@/api/endpoints/myItems';
import { walletApi } from '@/api/endpoints/wallet';
import {
  BUNDLE,
  fromBundle,
  isMade,
  purchaseEnded,
  purchaseLost,
  purchaseSent,
  republishing,
  WALLET,
} from './purchasesSlice';
import { type AppStore, createStore } from './store';
import { userLogout } from './userSlice';

type Step = (store: AppStore) => unknown;

const read =
  (balance: string | number): Step =>
  ({ dispatch }) =>
    dispatch(walletApi.util.upsertQueryData('getWalletInfo', undefined, { balance: `${balance}` }));

/** An offer to republish an ad from a bundle. */
const offer =
  (available: number, bundle: number): Step =>
  ({ dispatch }) => {
    // `from` and `expirationDate` make up the name of the purse, so the date alone tells one
    // bundle from the next.
    const offered = { bundle_info: { available, from: 5, expirationDate: bundle } };
    return dispatch(myItemsApi.util.upsertQueryData('getItemRepublishPrice', { id: 7, isActive: true }, offered));
  };

/** A purchase without a reply, with the balance before it. */
const lose =
  (what: string, price: number, balance: number, purse = WALLET): Step =>
  ({ dispatch }) => {
    dispatch(purchaseSent({ what, purse, price, balance }));
    dispatch(purchaseLost(what));
  };

const buy =
  (what: string, price: number, balance: number): Step =>
  ({ dispatch }) => {
    dispatch(purchaseSent({ what, purse: WALLET, price, balance }));
    dispatch(purchaseEnded(what));
  };

/**
 * The purse is "republishes 5 1". An offer dated 2 is another purse, so it counts as payment only
 * if a single use was left.
 */
const fromFirst = (available: number) =>
  lose(republishing(7), 1, available, fromBundle('republishes', { from: 5, expirationDate: 1 }).purse);

const HOUR = 3_600_000;
/**
 * Exactly one hour is enough, because `findLost` requires less than that.
 */
const pass: Step = () => jest.setSystemTime(Date.now() + HOUR);

beforeEach(() => {
  // `queueMicrotask` stays real, as a faked one would hold its callbacks until the test ran them.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
});

// With "another purchase is made next", the balance still reads 1500, so sending "label" drops the
// unpaid "top". The fall to 800 then pays only "label", which is over and so not reported.
test.each<[string, Step[], string[]]>([
  ['the balance fell by the price', [lose('top', 600, 1500), read('900 ֏')], ['top']],
  ['it fell by more', [lose('top', 600, 1500), read(600)], ['top']],
  ['it fell by less', [lose('top', 600, 1500), read(1200)], []],
  ['it fell by the price in two steps', [lose('top', 600, 1500), read(1200), read(900)], []],
  ['it can’t be read', [lose('top', 600, 1500), read('soon')], []],
  ['a top-up comes later', [lose('top', 600, 1500), read(900), read(5000)], ['top']],
  ['a top-up came before the money went', [lose('top', 600, 1500), read(5000), read(4400)], ['top']],
  [
    'the money went while the answer was awaited',
    [
      ({ dispatch }) => dispatch(purchaseSent({ what: 'top', purse: WALLET, price: 600, balance: 1500 })),
      read(900),
      ({ dispatch }) => dispatch(purchaseLost('top')),
    ],
    ['top'],
  ],
  ['another purchase is made next', [lose('top', 600, 1500), read(1500), buy('label', 700, 1500), read(800)], []],
  ['another was made, too', [lose('top', 600, 1500), read(900), lose('label', 700, 900), read(200)], ['top', 'label']],
  ['it was the last use of its bundle', [fromFirst(1), offer(5, 2)], [republishing(7)]],
  ['it wasn’t the last use', [fromFirst(2), offer(5, 2)], []],
  ['the next bundle has nothing left', [fromFirst(1), offer(0, 2)], []],
  ['the next bundle was bought since', [fromFirst(1), buy(BUNDLE, 4000, 9000), offer(5, 2)], []],
  ['people know of it', [lose('top', 600, 1500), read(900), ({ dispatch }) => dispatch(purchaseEnded('top'))], []],
  ['it was long ago', [lose('top', 600, 1500), read(900), pass], []],
  ['the session has ended', [lose('top', 600, 1500), read(900), ({ dispatch }) => dispatch(userLogout())], []],
])('a purchase without an answer: %s', async (_, steps, made) => {
  // Each step is awaited, because an upserted reply reaches the slice asynchronously and the next
  // step must find it there.
  const store = createStore();
  for (const step of steps) await step(store);
  const { purchases } = store.getState();
  expect(['top', 'label', republishing(7)].filter((what) => isMade(purchases, what))).toEqual(made);
});
