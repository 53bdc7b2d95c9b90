import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import type { Id } from '@/api/replies';
import { readAmount } from '@/common/readAmount';
import type { FilterValues } from '@/store/searchSlice';

const known: Record<MenuStripChip['type'], true> = {
  catnav: true,
  q: true,
  catfilter: true,
  story: true,
  listitem: true,
  picker: true,
  rangeinput: true,
};

export const isKnownChip = ({ type }: MenuStripChip) => type in known;

/** Ids reach the search as numbers and as strings. */
const isSame = (a: unknown, b: unknown) => a !== undefined && a !== null && String(a) === String(b);

function isCurrentCategory({ id, title, selected }: MenuStripChip, c: FilterValues['c']) {
  return Array.isArray(c) ? !!title && isSame(c[1], id) : !!selected && isSame(c, id);
}

/** Undefined for chips that open a search or a story, as they can't be selected. */
export function isChipSelected(chip: MenuStripChip, filterValues: FilterValues | null) {
  switch (chip.type) {
    case 'catfilter':
      return isCurrentCategory(chip, filterValues?.c);
    case 'listitem':
      return !!chip.name && isSame(filterValues?.[chip.name], chip.id);
    case 'picker':
    case 'rangeinput':
      return !!chip.selected;
    default:
      return undefined;
  }
}

/** The unit that a search has unless people choose another one. */
export const getFirstUnit = (units: Record<string, Id>): Id | undefined =>
  Object.values(units).sort((a, b) => Number(a) - Number(b))[0];

/** A bound of the search as digits, since the sheet's fields take nothing else. */
export const getRangeValue = (stored: unknown, unit?: unknown) => String(readAmount(stored, unit) ?? '');
