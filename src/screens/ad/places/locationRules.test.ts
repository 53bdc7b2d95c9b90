/*
 * Checks the functions that turn a location list into rows and a choice into ids or entries. Key 0
 * of a list holds the regions, and the other keys are region ids that hold the cities, with each
 * entry a pair of name and id. The helpers reduce blocks to bare names, so an expected row reads
 * as a region followed by its visible cities.
 */
import type { LocationList } from '@/api/endpoints/LocationList';
import {
  findChosenRegion,
  getChosenCities,
  getChosenEntries,
  getPageBlocks,
  getRegionBlocks,
  getRegions,
  toggleCities,
  togglePlace,
} from './locationRules';

/**
 * Region 3 has no key of its own, which differs from an empty list: its row stays even when
 * unfolded.
 */
const list: LocationList = {
  0: [
    ['Yerevan', 1],
    ['Kotayk', 2],
    ['Empty land', 3],
  ],
  1: [
    ['Kentron', 101],
    ['Arabkir', 102],
  ],
  2: [
    ['Abovyan', 201],
    ['Hrazdan', 202],
  ],
};
/**
 * Without key 0 the region has no name, so `getRegions` builds the entry `['', 7]` from the key.
 */
const oneRegion: LocationList = { 7: [['Ijevan', 701]] };
/**
 * A folded block still carries its cities; they are left out here, so `['Kotayk']` alone means
 * folded or without cities.
 */
const names = (blocks: ReturnType<typeof getRegionBlocks>) =>
  blocks.map(({ region, isExpanded, cities }) => [region[0], ...(isExpanded ? cities.map(([name]) => name) : [])]);
const browse = (browsing: Partial<Parameters<typeof getRegionBlocks>[1]>, places = list) =>
  names(getRegionBlocks(places, { search: '', closedByHand: [], ...browsing }));

test('the sheet unfolds one region, or with a search those with matches', () => {
  expect(browse({})).toEqual([['Yerevan'], ['Kotayk'], ['Empty land']]);
  expect(browse({ expanded: 1 })).toEqual([['Yerevan', 'Kentron', 'Arabkir'], ['Kotayk'], ['Empty land']]);
  expect(browse({ expanded: 3 })).toHaveLength(3);
  // Neither city contains the text. Both show because the region's own name matches.
  expect(browse({ search: 'kotayk' })).toEqual([['Kotayk', 'Abovyan', 'Hrazdan']]);
  expect(browse({ search: 'hRAZ' })).toEqual([['Kotayk', 'Hrazdan']]);
  // During a search `expanded` has no effect and `closedByHand` decides. Hrazdan still matches, so
  // the row of its region stays, but folded.
  expect(browse({ search: 'hraz', expanded: 2, closedByHand: [2] })).toEqual([['Kotayk']]);
  expect(browse({ search: 'nowhere' })).toEqual([]);
  expect(browse({ search: ' ' })).toEqual(browse({}));
});

test('lists of one region, and the region that is always unfolded', () => {
  expect(getRegions(undefined)).toBeUndefined();
  expect(getRegions({})).toBeUndefined();
  expect(getRegions({ 1: [], 2: [] })).toBeUndefined();
  expect(getRegions(oneRegion)).toEqual([['', 7]]);
  const named: LocationList = { 0: [['Yerevan', 1]], 1: list[1] };
  // 'Yerevan' contains an 'e' too, but the name of a lone region isn't searched; otherwise Arabkir
  // would show as well.
  expect(getRegionBlocks(named, { search: 'e', closedByHand: [] })[0].cities).toEqual([['Kentron', 101]]);
  // Id 116 with exactly two keys in the list meets `isAlwaysOpen`, so no `expanded` is needed.
  const always: LocationList = {
    0: [
      ['Yerevan', 116],
      ['Kotayk', 2],
    ],
    116: list[1],
  };
  expect(browse({}, always)).toEqual([['Yerevan', 'Kentron', 'Arabkir'], ['Kotayk']]);
});

test('the page searches only cities', () => {
  expect(names(getPageBlocks(list, 'kotayk'))).toEqual([]);
  expect(names(getPageBlocks(list, 'ARAB'))).toEqual([['Yerevan', 'Arabkir']]);
  expect(getPageBlocks(list, ' ')).toEqual(getPageBlocks(list, ''));
  expect(names(getPageBlocks(list, '', 3))).toEqual([['Yerevan'], ['Kotayk'], ['Empty land']]);
});

// Ids are tried in their order: 999 is nowhere, 102 lies in region 1, and 2 is no longer looked
// at.
test.each([
  { chosen: 202, region: 2 },
  { chosen: '202', region: 2 },
  { chosen: [999, 102, 2], region: 1 },
  { chosen: 2, region: 2 },
  { chosen: '', region: undefined },
  { chosen: 999, region: undefined },
])('$chosen lies in region $region', ({ chosen, region }) => expect(findChosenRegion(list, chosen)).toBe(region));

test('choosing several', () => {
  expect(toggleCities([202, 102], list[1])).toEqual([202, 102, 101]);
  expect(toggleCities([202, 102, 101], list[1])).toEqual([202]);
  // With a limit of 2, adding 201 to [101, 102] pushes out 101, the oldest.
  expect([101, 102, 201].reduce<number[]>((chosen, id) => togglePlace(chosen, id, 2) as number[], [])).toEqual([
    102, 201,
  ]);
  // The single id 1 isn't a list, so the city replaces it.
  expect(togglePlace(1, 101)).toEqual([101]);
  expect(togglePlace([101, 102], 101)).toEqual([102]);
});

test('the result has the order of the list; that of the sheet has no regions', () => {
  // Id 1 is dropped as a region, and 101 comes before 202 because key 1 precedes key 2.
  expect(getChosenCities(list, [202, 1, 101])).toEqual([
    ['Kentron', 101],
    ['Hrazdan', 202],
  ]);
  expect(getChosenCities(list, [1, 2])).toBeNull();
  expect(getChosenEntries(list, 1)).toEqual([['Yerevan', 1]]);
  expect(getChosenCities(oneRegion, [701])).toEqual([['Ijevan', 701]]);
});
