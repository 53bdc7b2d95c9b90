/*
 * Checks which rows the category sheet lists and at which level, using a small tree. Each case
 * turns a category into breadcrumbs and compares the resulting rows as "level title" strings.
 */
import { getBreadcrumbs, getCurrentDisplayItems } from './categoryEntries';

/**
 * Children are listed under their parent's id, with 0 for the top level. The id `bp` is no number,
 * and no case expects its row.
 */
const tree = {
  0: [
    { id: 'bp', title: 'Businesses' },
    { id: 10, title: 'Vehicles' },
    { id: 20, title: 'Homes' },
  ],
  10: [{ id: 12, title: 'Cars' }],
  12: [
    { id: 121, title: 'Sedans' },
    { id: 122, title: 'Trucks' },
  ],
};

/**
 * `null` stands for the top level and bypasses `getBreadcrumbs`, which takes only a number.
 */
const listed = (id: number | null, allowed?: number[]) =>
  getCurrentDisplayItems(tree, id === null ? { currentPath: [], currentCategoryId: null } : getBreadcrumbs(tree, id), {
    allowed,
    allTitle: 'All',
  }).map(({ title, level }) => `${level} ${title}`);

// For 12 the path is just Vehicles, so Cars gets a row of its own at level 2 and its children
// level 3. For 121 the path already ends in Cars, no row is added, and the siblings come at 2 + 1
// + 1 = 4.
test.each<[string, number | null, number[] | undefined, string[]]>([
  ['the top level, without a row for all', null, undefined, ['0 Vehicles', '0 Homes']],
  ['a category with its children', 12, undefined, ['0 All', '1 Vehicles', '2 Cars', '3 Sedans', '3 Trucks']],
  ['a leaf among its siblings', 121, undefined, ['0 All', '1 Vehicles', '2 Cars', '4 Sedans', '4 Trucks']],
  ['a category that the tree does not have', 99, undefined, ['0 All', '2 Vehicles', '2 Homes']],
  ['only branches with an allowed category', null, [121], ['0 Vehicles']],
  ['no siblings of an allowed category', 12, [121], ['0 All', '1 Vehicles', '2 Cars', '3 Sedans']],
])('%s', (_, id, allowed, expected) => expect(listed(id, allowed)).toEqual(expected));
