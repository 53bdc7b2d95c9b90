/*
 * Checks the category filter and the removal of duplicates on a small tree.
 */
import { getCategoryOptions, getShownAds } from './recentAds';

/**
 * Each key is a parent's id and 0 holds the top categories, so 131 lies under 13, which lies under
 * 10.
 */
const tree = {
  0: [
    { id: 10, title: 'Vehicles' },
    { id: 20, title: 'Real estate' },
  ],
  10: [
    { id: 12, title: 'Cars' },
    { id: 13, title: 'Parts' },
  ],
  13: [{ id: 131, title: 'Tyres' }],
};
const ad = (id: number, category_id: number | string) => ({ id, category_id });
/**
 * Ad 2 is listed as text and as a number, and category 77 is not in the tree.
 */
const recentAds = {
  ads: { 1: ad(1, 12), 2: ad(2, 131), 3: ad(3, 20), 4: ad(4, '13'), 5: ad(5, 77) },
  adIds: [4, '2', 1, 2, 3, 5],
  categoryIds: [13, 131, 12, 20, 77],
};

test('a top category includes all below it, and each ad is listed once', () => {
  // 13, 131 and 12 all write to "Vehicles" in turn, so the last one, 12, remains.
  expect(getCategoryOptions(recentAds, tree)).toEqual({ Vehicles: 12, 'Real estate': 20, 77: 77 });
  expect(getCategoryOptions({ ...recentAds, adIds: [3] }, tree)).toEqual({ 'Real estate': 20 });
  expect(getShownAds(recentAds, tree)).toEqual(['4', '2', '1', '3', '5']);
  // 13 stands for its whole top category, so ad 1 in 12 is included.
  expect(getShownAds(recentAds, tree, 13)).toEqual(['4', '2', '1']);
  expect(getShownAds(recentAds, tree, 77)).toEqual(['5']);
});
