/*
 * Checks `readLink` against a table of links: which ones yield a target, and which yield
 * `undefined`.
 */
import { readLink } from './readLink';

// A trailing slash makes the last two segments "123" and "", so no kind is found. With `srt=x`
// there are no digits to read, and `srt` is left out.
test.each([
  ['https://kelvo.example/am/item/123', { kind: 'item', value: '123' }],
  ['kelvo://item/123?from=push#photos', { kind: 'item', value: '123' }],
  ['https://kelvo.example/user/77?a=1&srt=3', { kind: 'user', value: '77', srt: 3 }],
  ['https://kelvo.example/u/ararat-auto', { kind: 'u', value: 'ararat-auto' }],
  ['https://kelvo.example/category/12?srt=x', { kind: 'category', value: '12' }],
  ['https://kelvo.example/item/', undefined],
  ['https://kelvo.example/item/123/', undefined],
  ['https://kelvo.example/item/new', undefined],
  ['https://kelvo.example/u/', undefined],
  ['https://kelvo.example/help/12', undefined],
  ['kelvo://', undefined],
])('%s shows %j', (link, target) => expect(readLink(link)).toEqual(target));
