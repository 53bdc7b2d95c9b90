/*
 * Feeds replies straight to `readReply`, with no request, and compares the whole result: `data`
 * for a usable reply, an `UnusableReplyError` for any other. The first test is about fitting
 * values to a shape, the rest about which replies count as answers at all.
 */
import { type OtherAnswer, readReply } from './readReply';

const shape = {
  title: 'either',
  list: [{ photos: [], owner: {}, body: 'text', value: 'any' }],
  point: 'places',
  regions: { '*': ['places'] },
} as const;

test('values of another type than expected count as absent, and unusable rows are dropped', () => {
  const reply = {
    isVerified: null,
    list: {
      a: { id: 1, name: {}, value: {}, photos: 'none', owner: null },
      b: null,
      c: { id: 2, name: [], body: 7, value: 7, photos: { 5: 'x', 6: null }, owner: [] },
    },
    point: [null, '44.5'],
    regions: { 0: [['Yerevan', 1], null, [null, 2]], 1: null },
  };
  // List `a` keeps `value`, since 'any' takes even `{}`, but loses its `photos` text. In `c`, the
  // number 7 becomes '7' where the shape says 'text'. `isVerified` isn't in the shape and passes
  // as it came.
  expect(readReply(reply, { shape: shape as never })).toEqual({
    data: {
      isVerified: null,
      list: [
        { id: 1, value: {} },
        { id: 2, body: '7', value: 7, photos: ['x'] },
      ],
      point: [null, '44.5'],
      regions: {
        0: [
          ['Yerevan', 1],
          [null, 2],
        ],
      },
    },
  });
  // Three keys make this reply not empty, so it is a success without fields.
  expect(readReply({ list: null, point: '', regions: 0 }, { shape: shape as never })).toEqual({ data: {} });
});

const all: OtherAnswer[] = ['refusal', 'empty', 'silence'];

test.each([
  { came: { error_msg: 'Closed' }, means: 'refusal', data: { error_msg: 'Closed' }, message: 'Closed' },
  { came: {}, means: 'empty', data: {} },
  { came: [], means: 'empty', data: {} },
  { came: null, means: 'silence', data: null },
])('$came counts as a failed request, unless the endpoint says that it means something', ({ came, means, ...read }) => {
  const accepts = all.filter((answer) => answer === means);
  expect(readReply(came, { accepts })).toEqual({ data: read.data });
  // With the two other answers accepted, the same reply must still fail.
  const others = all.filter((answer) => answer !== means);
  expect(readReply(came, { accepts: others })).toMatchObject({
    error: { name: 'UnusableReplyError', message: read.message ?? expect.any(String), reply: came },
  });
});

test('an empty list is a list, a text or a refusal is none', () => {
  const shape = [{}] as [object] as never;
  // An array as shape skips the check for empty replies, so `accepts` isn't needed here.
  expect(readReply([], { shape })).toEqual({ data: [] });
  expect(readReply({}, { shape })).toEqual({ data: [] });
  expect(readReply('', { shape })).toHaveProperty('error');
  expect(readReply({ error_msg: 'Closed' }, { shape })).toHaveProperty('error');
});
