/*
 * Builds a token around a JSON payload and checks that decoding returns the same object.
 */
import { readIdentityToken } from './readIdentityToken';

test('reads a base64url token with letters of any script', () => {
  const person = { email: 'անի@kelvo.example', email_verified: 'true', note: '???>>>' };
  const payload = Buffer.from(JSON.stringify(person)).toString('base64url');
  // Without one of these two characters in the payload, a reader of plain base64 would pass as
  // well.
  expect(payload).toMatch(/[-_]/);
  expect(readIdentityToken(`e30.${payload}.c2ln`)).toEqual(person);
});
