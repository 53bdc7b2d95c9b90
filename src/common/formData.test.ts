import { getFormData } from './formData';

test('pictures go as files and the other fields as text', async () => {
  const photo = 'data:image/png;base64,aGVsbG8=';
  const body = await getFormData({
    __asset__photo: '1',
    photo,
    __asset__logo: 1,
    logo: '',
    price: 0,
    note: null,
    days: [1, 2],
  });
  const parts = [...body.entries()].map(([name, value]) => [name, value instanceof Blob ? value.type : value]);
  expect(parts).toEqual([
    ['_form_confirm', '0'],
    ['postform_visited', '1'],
    ['form0_form_visited', '1'],
    ['_form_action', 'Save'],
    ['__asset__photo', '1'],
    ['__upload__photo', 'image/jpeg'],
    ['__asset__logo', '1'],
    ['logo', ''],
    ['price', '0'],
    ['days', '1,2'],
  ]);
});
