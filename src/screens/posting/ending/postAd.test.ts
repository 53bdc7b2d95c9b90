import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import { failureOf, readOutcome } from './postAd';

const outcomeOf = (reply: object) => readOutcome(reply as ItemAddSubmitReply);

test.each([
  ['a message alone', { message: 'Online' }, { message: 'Online', isRefused: false }],
  ['errors that hold nothing', { title: 'Online', errors: [] }, { title: 'Online', isRefused: false }],
  [
    'a field',
    { errors: { price: { label: 'Price', message: 'is low' } } },
    { message: 'Price is low', isRefused: true },
  ],
  ['an error alone', { errorMessage: 'No' }, { message: undefined, isRefused: true }],
  ['a plain no', { ok: 0, message: 'Not today' }, { message: 'Not today', isRefused: true }],
])('%s tells whether an ad was accepted', (_, reply, outcome) => {
  expect(outcomeOf(reply)).toMatchObject(outcome);
});

test('an empty reply counts as a failure', () => {
  expect([{}, [], { error_msg: 'Closed' }, { message: 'Online' }].map((reply) => !!failureOf(reply as never))).toEqual([
    true,
    true,
    true,
    false,
  ]);
});
