/*
 * Runs the form checks over tables of inputs with the expected message keys, then tries the bounds
 * of a password and a confirmation that differs only in case.
 */
import { checkConfirmation, checkEmail, checkLogin, checkName, checkPassword } from './formChecks';

const format = 'invalid_email_or_phone_format';

// Six digits are the least for a phone number: '(09) 1234' has exactly six, '+3 (7) 41-2' only
// five.
test.each([
  ['a login', checkLogin, { 'ani@kelvo.am': undefined, '+374 (91) 12-34-56': undefined, '(09) 1234': undefined }],
  ['a wrong login', checkLogin, { '': 'required_field', 'ani@kelvo.a': format, '+3 (7) 41-2': format, ani: format }],
  [
    'an address',
    checkEmail,
    { 'a+b@c-d.am': undefined, 'a b@c.am': 'wrong_email_format', 'x a@b.am': 'wrong_email_format' },
  ],
  ['a name', checkName, { Anna: undefined, Ani: 'minimum_4_characters', '': 'required_field' }],
])('%s', (_, check, texts) => {
  // The text is part of the compared pair, so that a failure shows which input caused it.
  for (const [text, message] of Object.entries(texts)) expect([text, check(text)]).toEqual([text, message]);
});

test('a password has its bounds, and its confirmation is the same', () => {
  expect(checkPassword('12345', 64)).toBe('minimum_6_characters');
  expect(checkPassword('x'.repeat(64), 64)).toBeUndefined();
  expect(checkPassword('x'.repeat(65), 64)).toBe('maximum_64_characters');
  expect(checkPassword('x'.repeat(100))).toBeUndefined();
  expect(checkConfirmation('Secret', 'secret')).toBe('passwords_must_match');
});
