/*
 * Checks when a chip counts as selected and which digits the range sheet shows for a stored bound.
 * A category stored as a pair is compared by its second entry; a bare one also needs the server's
 * own mark.
 */
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import type { FilterValues } from '@/store/searchSlice';
import { getRangeValue, isChipSelected } from './chipRules';

// In the last row, the stored category and the chip's id are both undefined, which must not count
// as a match.
test.each<[string, MenuStripChip, FilterValues | null, boolean]>([
  ['a number stored as text', { type: 'listitem', name: 'rooms', id: 5 }, { rooms: '5' }, true],
  ['nothing stored', { type: 'listitem', name: 'rooms', id: 5 }, null, false],
  ['the category of a pair', { type: 'catfilter', id: 12, title: 'Cars' }, { c: ['Cars', '12', 'Vehicles'] }, true],
  ['a bare category, as the server says', { type: 'catfilter', id: -1, title: 'All', selected: 1 }, { c: '-1' }, true],
  ['a bare category that the server does not select', { type: 'catfilter', id: 12, title: 'Cars' }, { c: 12 }, false],
  ['no category', { type: 'catfilter', title: 'Cars', selected: 1 }, {}, false],
])('a chip for %s', (_, chip, filterValues, isSelected) => expect(isChipSelected(chip, filterValues)).toBe(isSelected));

// The unit matters for reading text: '5,000 $' gives 5000 in unit 1 and nothing in unit 0.
test.each([
  ['5', 0, '5'],
  [5000, undefined, '5000'],
  ['5,000 $', 1, '5000'],
  ['5,000 $', 0, ''],
  [undefined, 0, ''],
])('of the bound %p in the unit %p, the sheet shows "%s"', (stored, unit, shown) =>
  expect(getRangeValue(stored, unit)).toBe(shown),
);
