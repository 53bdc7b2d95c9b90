/*
 * Checks which screen comes first when an ad moves to another category. A small category tree,
 * keyed by parent id, is combined with different forms, so that each case reaches another branch
 * of `chooseEditRoute`.
 */
import { chooseEditRoute } from './chooseEditRoute';

const kind = (title: string) => [{ id: 1, title }];
const both = { ad_type: kind('Sell'), sub_type_id: kind('Small') };
/**
 * The id '2' is a string on purpose: the cases look it up as the number 2. Category 5 is missing,
 * so it has no types to choose.
 */
const categories = {
  10: [
    { id: 1, title: 'Cars', params: both },
    { id: '2', title: 'Parts', params: { sub_type_id: both.sub_type_id } },
  ],
  20: [{ id: 3, title: 'Homes', params: both }],
};

test.each([
  ['pays first', { category: 1, form: { paid_info: { show_message: '1' }, type: {} } }, 'ItemAddPayScreen'],
  ['chooses a sub type', { category: 2, form: {} }, 'ItemSelectSubTypeScreen'],
  ['chooses the ad type before a sub type', { category: 1, form: { type: {} } }, 'ItemSelectTypeScreen'],
  ['chooses the kind', { category: 5, form: { type: {} } }, 'ItemAddTypeScreen'],
  ['goes on to the form', { category: 5, form: {} }, 'ItemAddScreen'],
])('moving an ad %s', (_, { category, form }, route) => {
  // The sub id 10 selects the first list of `categories`.
  const ad = { id: 7, category_id: 4, suggested_category_id: category, suggested_category_sub_id: 10 };
  expect(chooseEditRoute(ad, category, categories, form).name).toBe(route);
  expect(chooseEditRoute(ad, category, undefined, {}).name).toBe('ItemAddScreen');
});

// The parent id 20 finds "Homes". It has sub types too, but they must come out as undefined.
test('without `suggested_category_sub_id`, only the ad types are offered', () => {
  const ad = { id: 7, category_id: 4, suggested_category_parent_id: 20, category_change_note: 'moved' };
  expect(chooseEditRoute(ad, 3, categories, {})).toEqual({
    name: 'ItemSelectTypeScreen',
    params: { categoryId: 3, data: both.ad_type, categoryChangeNote: 'moved', subTypes: undefined, pp: 7 },
  });
});
