import { addSubCategoryBundle, findFieldByName, validateMultivalueLimit } from './formDescription';

const city = { name: 'city', label: 'City' };

test('a field is looked for in sections alone', () => {
  const form = { _options: { a: city }, info: 'Hello', list: [city], first: { empty: null }, second: { b: city } };
  expect(findFieldByName(form, 'city')).toBe(city);
  expect(findFieldByName({ _options: { a: city } }, 'city')).toBeNull();
  expect(findFieldByName(null, 'city')).toBeNull();
});

test('the first field with more than 100 values is named', () => {
  const values = { few: Array(100).fill(1), many: Array(101).fill(1), text: 'x'.repeat(200) };
  expect(validateMultivalueLimit(values, ['text', 'few', 'many'])).toMatchObject({ key: 'many' });
  expect(validateMultivalueLimit(values, ['text', 'few'])).toBeNull();
});

test('the choice of a sub-category joins the bundle form before the numbers', () => {
  const form = {
    sub_categories: { 7: [{ category_ids: [{ title: 'Cars', id: 71 }] }] },
    form: { 0: { number_of_renewals: {}, category: {}, period: {} }, 1: { note: {} } },
  };
  const withChoice = addSubCategoryBundle({}, form, 7);
  expect(Object.keys(withChoice.form[0])).toEqual(['period', 'category', 'sub_categories', 'number_of_renewals']);
  expect(withChoice.form).toMatchObject({ 0: { sub_categories: { data: { Cars: 71 } } }, 1: { note: {} } });
  expect(form.form[0]).not.toHaveProperty('sub_categories');
  expect(addSubCategoryBundle({}, {}, 7).form[0]).toMatchObject({ sub_categories: { data: {} } });
});
