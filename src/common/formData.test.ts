import { getFormData } from './formData';

const photo = 'data:image/png;base64,aGVsbG8=';
const values = { __asset__photo: '1', photo, __asset__logo: 1, logo: '', price: 0, note: null, days: [1, 2] };

const partsOf = async (...args: Parameters<typeof getFormData>) =>
  [...(await getFormData(...args)).entries()].map(([name, value]) => [
    name,
    value instanceof Blob ? value.type : value,
  ]);

const markers = [
  ['_form_confirm', '0'],
  ['postform_visited', '1'],
  ['form0_form_visited', '1'],
  ['_form_action', 'Save'],
];

const file = ['__upload__photo', 'image/jpeg'];
const address = ['photo', photo];

test.each([
  ['files', [file, ['logo', ''], ['price', '0'], ['days', '1,2']]],
  ['page', [file, ['__upload__logo', 'null'], ['price', '0'], ['days', '1,2']]],
  ['plain', [address, ['logo', ''], ['price', '0'], ['days', '1,2']]],
  ['typed', [address, ['logo', ''], ['price', '0'], ['note', ''], ['days', '[1,2]']]],
  ['blank', [address, ['logo', ''], ['price', ''], ['note', ''], ['days', '1,2']]],
] as const)('a form written as "%s"', async (encoding, [picture, ...others]) => {
  expect(await partsOf(values, { encoding })).toEqual([
    ...markers,
    ['__asset__photo', '1'],
    picture,
    ['__asset__logo', '1'],
    ...others,
  ]);
});

test.each(['plain', 'typed', 'blank'] as const)(
  'a picture that came as a record is written as "%s"',
  async (encoding) => {
    const body = await getFormData({ __asset__logo: 1, logo: { path: '/logo.jpg' } }, { encoding });
    expect(body.get('logo')).toBe('/logo.jpg');
  },
);

test('a form that sends something new has no `postform_visited`', async () => {
  expect(await partsOf({}, { action: 'Send' })).toEqual([markers[0], markers[2], ['_form_action', 'Send']]);
});

test('a picture that nobody changed is left out when it can’t be read; a new one stops the form', async () => {
  const form = (logo: unknown) => partsOf({ __asset__logo: 1, logo, name: 'Kelvo' });
  const answer = jest.spyOn(globalThis, 'fetch');
  for (const page of [
    new Response('Gone', { status: 404 }),
    new Response('<p>', { headers: { 'Content-Type': 'text/html' } }),
  ]) {
    answer.mockResolvedValueOnce(page);
    expect(await form('https://kelvo.example/logo.jpg')).toEqual([
      ...markers,
      ['__asset__logo', '1'],
      ['name', 'Kelvo'],
    ]);
  }
  answer.mockRejectedValue(new Error('No such file'));
  for (const odd of ['//cdn.kelvo.example/logo.jpg', ' ', []]) expect(await form(odd)).toHaveLength(6);
  await expect(form('blob:gone')).rejects.toThrow();
  answer.mockRestore();
});
