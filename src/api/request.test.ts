/*
 * Calls the URL builders directly; the expected digest holds for the settings assigned below,
 * which `sign` reads at each call.
 */
import { settings } from '@/settings';
import { getUrl, sign, stringify } from './request';

Object.assign(settings, { signaturePrefix: 'P'.repeat(11), signatureSuffix: 'S'.repeat(11) });

test('the query is sorted, encoded and signed as the server expects it', () => {
  const query = stringify({ id: [9, 10], Z: 1, a: "x y*'", e: [], n: null, u: undefined, _t: 5, 0: 'a', q: 'տուն' });
  // Names and list elements sort as text, so "10" precedes "9"; the empty `e` leaves "&&".
  expect(query).toBe("0=a&Z=1&_t=5&a=x%20y*'&&id=10&id=9&n=null&q=%D5%BF%D5%B8%D6%82%D5%B6&u=undefined");
  // The lone surrogate is removed first, because `encodeURIComponent` throws on it.
  expect(stringify({ q: 'a\u{1F697}\uD83D' })).toBe('q=a%F0%9F%9A%97');
  expect(sign(query)).toBe('fa3af80be1c0c7948a710dbcdc732202');
});

test('the client writes over its own fields, but leaves a token when it has none', () => {
  const url = getUrl('User', 'me', { _t: 1, lc: 7, userToken: 'own' });
  expect(url).toMatch(/^User\/me\/[0-9a-f]{32}\?/);
  expect(url).toContain('userToken=own');
  expect(url).not.toMatch(/_t=1&|lc=7/);
  expect(getUrl('User', 'me', 'am', 'held')).toMatch(/\?0=a&1=m&.*userToken=held$/);
});
