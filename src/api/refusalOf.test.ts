/*
 * Pins down the order in which a reply to a code step is judged: `error_msg` first, then `hash` or
 * `verify`, then `message`, and last a `success` other than 1.
 */
import i18n from '@/i18n/i18n';
import { codeRefusalOf } from './refusalOf';

test.each([
  ['a code that was sent', { hash: 'abc' }, undefined],
  ['one that was sent, though the code is still missing', { verify: true, success: 0 }, undefined],
  ['an error', { hash: 'abc', error_msg: { message: 'Too late' } }, 'Too late'],
  ['a message alone', { message: 'Too many codes' }, 'Too many codes'],
  ['a refusal without words', { success: 0 }, i18n.t('something_went_wrong')],
  ['no answer', undefined, undefined],
])('a step with a code: %s', (_, reply, refusal) => {
  expect(codeRefusalOf(reply)).toBe(refusal);
});
