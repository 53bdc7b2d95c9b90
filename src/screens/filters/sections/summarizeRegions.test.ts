/*
 * Checks the summary's counts and its shortening: 101 and 102 are both in Yerevan, hence "(2)", a
 * third region that doesn't fit becomes "+1", and an unknown id gives no text.
 */
import type { LocationList } from '@/api/endpoints/LocationList';
import { summarizeRegions } from './summarizeRegions';

const list: LocationList = {
  0: [
    ['Yerevan', 1],
    ['Kotayk', 2],
    ['A region with quite a long name', 3],
  ],
  1: [
    ['Kentron', 101],
    ['Arabkir', 102],
  ],
  2: [['Abovyan', 201]],
  3: [['Far away', 301]],
};

test.each([
  [[101, 102, 201], 'Yerevan (2), Kotayk (1)'],
  [[101, 201, 301], 'Yerevan (1), Kotayk (1) +1'],
  [[999], ''],
])('cities %j are summed up as "%s"', (chosen, text) => expect(summarizeRegions(list, chosen)).toBe(text));
