/*
 * Checks that a number, also as text, becomes a language code, while a code comes back unchanged.
 */
import type { Language } from '@/i18n/languages';
import { getLanguageIndex } from './getLanguageIndex';

test.each([
  [0, 'en'],
  [1, 'ru'],
  ['1', 'ru'],
  [7, 'am'],
  ['ru', 'ru'],
])('the stored language %j is "%s"', (stored, code) => {
  expect(getLanguageIndex(stored as Language | number)).toBe(code);
});
