import { readErrors } from './readErrors';

const wrong = { label: 'E-mail', message: 'Not an address' };
const shown = { title: 'E-mail', body: 'Not an address' };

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
  ['entries without words', { name: '', email: { label: 5 } }, []],
  ['nothing', undefined, []],
])('errors: %s', (_, errors, read) => {
  expect(readErrors(errors)).toEqual(read);
});
