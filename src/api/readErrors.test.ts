/*
 * Pins down which forms of a server's `errors` can be read and what is shown for each. Errors may
 * come by field, as a list or as one text; empty texts and nulls count as no error.
 */
import i18n from '@/i18n/i18n';
import { hasError, readErrors } from './readErrors';

const wrong = { label: 'E-mail', message: 'Not an address' };
const shown = { title: 'E-mail', body: 'Not an address' };
/**
 * The general message stands in only when no error has words: next to 'Too short', the empty
 * `email` error is left out.
 */
const wordless = { title: i18n.t('error'), body: i18n.t('something_went_wrong') };

test.each([
  ['by field', { email: wrong, name: 'Too short', city: null }, [shown, { title: '', body: 'Too short' }]],
  [
    'a list',
    [wrong, { label: 'Name' }, { message: 'Try later' }],
    [shown, { title: 'Name', body: '' }, { title: '', body: 'Try later' }],
  ],
  ['one text', 'Try later', [{ title: '', body: 'Try later' }]],
  ['no entry', {}, []],
  ['an empty list', [], []],
  ['no error in any field', { name: '', email: null }, []],
  ['an error without words', { email: { label: 5 } }, [wordless]],
  ['errors with and without words', { email: {}, name: 'Too short' }, [{ title: '', body: 'Too short' }]],
  ['nothing', undefined, []],
])('errors: %s', (_, errors, read) => {
  expect(readErrors(errors)).toEqual(read);
});

test('a field is marked by an entry under its own name', () => {
  const marked = [{ email: wrong }, { email: 'Too short' }, { email: '' }, { name: wrong }, [wrong], 'email', null];
  // A list or a bare text marks no field, even if the text is 'email'.
  expect(marked.map((errors) => hasError(errors, 'email'))).toEqual([true, true, false, false, false, false, false]);
});
