/*
 * Fixes how the reply to a posted ad is read: whether it is an error, a refusal or a success, and
 * what a success does to the draft on the phone. The readers are called with bare replies, while
 * `showOutcome` works on the real store.
 */
import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import { setItemDraftData } from '@/store/itemSlice';
import { store } from '@/store/store';
import { failureOf, readOutcome, showOutcome } from './postAd';

const outcomeOf = (reply: object) => readOutcome(reply as ItemAddSubmitReply);

test.each([
  ['a message alone', { message: 'Online' }, { message: 'Online', isRefused: false }],
  ['an empty list of errors', { title: 'Online', errors: [] }, { title: 'Online', isRefused: false }],
  [
    'the error of a field',
    { errors: { price: { label: 'Price', message: 'is low' } } },
    { message: 'Price is low', isRefused: true },
  ],
  ['an error alone', { errorMessage: 'No' }, { message: undefined, isRefused: true }],
  ['a refusal without an error', { ok: 0, message: 'Not today' }, { message: 'Not today', isRefused: true }],
])('whether an ad was accepted, by a reply with %s', (_, reply, outcome) => {
  // Extra fields of the outcome are ignored. For the price, label and message are joined to 'Price
  // is low'.
  expect(outcomeOf(reply)).toMatchObject(outcome);
});

test('an empty reply counts as a failure', () => {
  // The first two replies have no keys and get the general error text; the third brings its own.
  expect([{}, [], { error_msg: 'Closed' }, { message: 'Online' }].map((reply) => !!failureOf(reply as never))).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

test.each([
  ['its own draft', 5, false],
  ['no draft of another ad', 6, true],
  ['no draft of an earlier version of the app, which has no id', undefined, true],
])('a posted ad deletes %s', (_, id, stays) => {
  // Without a navigation state, `openConfirmation` returns at once, which leaves only the effect
  // on the draft to be tested.
  const navigation = { getState: () => undefined } as Parameters<typeof showOutcome>[0];
  store.dispatch(setItemDraftData({ id, formValues: { title: 'Grey parrot' } }));
  showOutcome(navigation, 5, { message: 'Online' });
  expect(!!store.getState().item.draftData).toBe(stays);
});
