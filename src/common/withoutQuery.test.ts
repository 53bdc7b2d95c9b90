/*
 * Checks that queries are cut off inside longer texts too, and that a question mark stays if the
 * word before it has no slash.
 */
import { withoutQuery } from './withoutQuery';

test.each([
  ['https://kelvo.example/api/User/login/abc?email=a&password=b', 'https://kelvo.example/api/User/login/abc'],
  ['User/me/abc?userToken=1&x=%20y failed', 'User/me/abc failed'],
  ["User/login/abc?_u=Ani's%20Galaxy&password=b failed", 'User/login/abc failed'],
  ['{"url":"/api/a/b?code=1","ok":true}', '{"url":"/api/a/b","ok":true}'],
  ['Is it gone? Yes/no', 'Is it gone? Yes/no'],
])('%s', (text, expected) => expect(withoutQuery(text)).toBe(expected));
