/*
 * Checks the pure rules for buying a bundle: its price, its category, the fields offered and its
 * validity. The rules take plain objects, so the tests need no rendering, store or mocks. One
 * sub-category table serves the price, category and field tests.
 */
import type { AddBundleForm, BundlePrices } from '@/api/endpoints/AddBundleForm';
import { categoryOf, changeChoice, fieldsOf, priceOf, startChoice, validityOf } from './bundleRules';

/**
 * Category 70 has no entry here, so it can be bought as it is, while 10 also needs a sub-category.
 */
const subCategories = { 10: [{ category_ids: [{ id: 12, title: 'Cars' }] }] };

type Price = NonNullable<BundlePrices['params']>[number];

// The number 0 is falsy, so priceOf falls through to `value` and gives 2000. The text '0' is
// truthy, is read as 0 and then fails the `price > 0` test.
test.each<[string, Price | undefined, number | undefined]>([
  ['its discount', { key: 'Price', value: '2,000 ֏', discounted_price: '1,500 ֏' }, 1500],
  ['the price without a discount', { key: 'price', value: '2,000 ֏', discounted_price: '' }, 2000],
  ['the price where the discount is the number 0', { key: 'price', value: '2,000 ֏', discounted_price: 0 }, 2000],
  ['nothing where it is the text 0', { key: 'price', value: '2,000 ֏', discounted_price: '0' }, undefined],
  ['nothing where the price has no digits', { key: 'price', value: 'soon' }, undefined],
  ['nothing without a price', undefined, undefined],
])('a bundle costs %s', (_, entry, expected) => {
  // Another entry comes first, so the price has to be found by its key and not by its position.
  // Without an entry, `params` itself is undefined.
  expect(priceOf({ params: entry && [{ key: 'expires_in', value: '30' }, entry] }, { category: 70 })).toBe(expected);
});

test('in a category with sub-categories, a bundle is for one of these', () => {
  const prices = { params: [{ key: 'price', value: '5' }] };
  expect(priceOf(prices, { category: 10 }, subCategories)).toBeUndefined();
  expect(priceOf(prices, { category: 10, sub_categories: 12 }, subCategories)).toBe(5);
  expect(priceOf(prices, {}, subCategories)).toBeUndefined();
  expect(categoryOf({ category: 10 }, subCategories)).toBe(10);
  expect(categoryOf({ category: 10, sub_categories: 12 }, subCategories)).toBe(12);
  // The sub-category is ignored, as 70 has none in the table.
  expect(categoryOf({ category: 70, sub_categories: 12 }, subCategories)).toBe(70);
});

const vehicles = { id: 10, title: 'Vehicles' };
const services = { id: 70, title: 'Services' };

test('the choice starts with the category of the ad, and another category resets it', () => {
  const tree = { 0: [vehicles, services], 10: [{ id: 12, title: 'Cars' }] };
  // The text '10' finds the category, as ids are compared as strings, but the result holds the
  // tree's number 10.
  expect(startChoice(tree, '10', 12)).toEqual({ category: 10, sub_categories: 12 });
  expect(startChoice(tree, 10)).toEqual({ category: 10 });
  expect(startChoice(tree, 70, 70)).toEqual({ category: 70 });
  // 12 is in the tree, but not at its top level, so nothing is chosen.
  expect(startChoice(tree, 12, 12)).toEqual({});
  expect(startChoice(tree, undefined, 12)).toEqual({});
  const chosen = changeChoice({ category: 10, sub_categories: 12 }, 'number_of_postings', 5);
  expect(chosen).toEqual({ category: 10, sub_categories: 12, number_of_postings: 5 });
  expect(changeChoice(chosen, 'category', 70)).toEqual({ category: 70 });
});

test('only dropdowns are shown, and sub-categories only where the category has some', () => {
  const field = (name: string, type = 'dropdown') => ({ [name]: { name, type } });
  const section = { ...field('number_of_postings'), ...field('note', 'text'), ...field('category') };
  const form: AddBundleForm = { form: { 0: section }, sub_categories: subCategories };
  const names = (category: number) => fieldsOf(form, { category }).map(({ name }) => name);
  // `section` begins with number_of_postings, yet category comes out first: addSubCategoryBundle
  // sets the order, and fieldsOf only filters.
  expect(names(70)).toEqual(['category', 'number_of_postings']);
  expect(names(10)).toEqual(['category', 'sub_categories', 'number_of_postings']);
  expect(fieldsOf({}, {})).toEqual([]);
});

test('how long a bundle is valid is found by its key or its label', () => {
  expect(
    validityOf({
      params: [
        { key: 'price', value: '5' },
        { key: 'EXPIRES_IN', value: '30 days' },
      ],
    }),
  ).toBe('30 days');
  // The key doesn't match here, so the entry is found by the word "valid" in its label.
  expect(validityOf({ params: [{ key: 'x', label: 'Valid for', value: '60 days' }] })).toBe('60 days');
  expect(validityOf({})).toBeUndefined();
});
