/*
 * Checks which web addresses `splitLinks` cuts out of a text, and which texts `hasLinks` answers
 * with true.
 */
import { hasLinks } from './hasLinks';
import { splitLinks } from './splitLinks';

test.each([
  ['a sentence around it', 'See https://kelvo.am/help?a=1, or ask.', ['https://kelvo.am/help?a=1']],
  ['without a scheme', 'kelvo.am և www.kelvo.am/հեռախոս։', ['kelvo.am', 'www.kelvo.am/հեռախոս']],
  ['an Armenian ending', 'Գրանցվեք kelvo.am-ում կամ https://kelvo.am-ում։', ['kelvo.am', 'https://kelvo.am']],
  ['a mail address is no web address', 'info@kelvo.am', []],
  ['numbers and sums', '12.5 մ, 3.000.000 ֏', []],
  ['a script', 'javascript:alert(1) <a href="data:text/html,x">', []],
])('links are found: %s', (_, text, links) => {
  const parts = splitLinks(text);
  expect(parts.filter(({ kind }) => kind === 'url').map((part) => part.text)).toEqual(links);
  // Punctuation cut from the end of an address must turn up in the next part, so that no character
  // is lost.
  expect(parts.map((part) => part.text).join('')).toBe(text);
});

test.each([
  ['', false],
  ['ab.am', false],
  ['abc.am', true],
  ['12.50', false],
  ['see www.x', true],
])('hasLinks %j: %s', (text, answer) => {
  expect(hasLinks(text)).toBe(answer);
});
