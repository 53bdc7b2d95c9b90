/*
 * Checks which section order `readPasswordForm` settles on, given the different shapes of a reply.
 */
import type { ChangePasswordForm } from '@/api/endpoints/SecurityReplies';
import { readPasswordForm } from './readPasswordForm';

const rows = { password: { name: 'password', type: 'password' } };

// In the case without an order, `1` comes before `b` although it is written after it: JavaScript
// lists integer-like keys first.
test.each([
  ['its own order', { _sectionOrder: ['b', 'a'], a: rows, b: rows }, ['b', 'a']],
  ['an order by numbers, in a wrapped form', { form: { sectionOrder: [2, 1], 1: rows, 2: rows } }, ['2', '1']],
  ['no order', { info: 'Note', screen_title: 'Password', _x: 1, b: rows, 1: rows }, ['1', 'b']],
  ['an empty order', { _sectionOrder: [], success_message: 'Done' }, []],
])('the sections of a form with %s', (_, reply, order) => {
  expect(readPasswordForm(reply as ChangePasswordForm)).toMatchObject({ _sectionOrder: order });
});
