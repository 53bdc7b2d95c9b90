import { readFilter, readNumber } from '@/common/readFilter';
import type { CategoryFilter, FilterValues } from '@/store/searchSlice';

/** Shortens "Region › City" to the city. */
function shorten(label: unknown) {
  const text = String(label);
  return text.slice(text.lastIndexOf('›') + 1).trim() || text;
}

const readPlace = ([label, id]: unknown[]) => [shorten(label), readNumber(id)];

function read(name: string, value: unknown) {
  if (name === 'c' && Array.isArray(value)) {
    const [title, id, parentTitle] = value;
    return [title, readNumber(id), ...(parentTitle ? [parentTitle] : [])] as CategoryFilter;
  }
  if (name === 'n' && Array.isArray(value)) return Array.isArray(value[0]) ? value.map(readPlace) : readPlace(value);
  return readFilter(name, value);
}

/** Turns the `params` of a saved search into the filters of a search. */
export const restoreSearch = (params: Record<string, unknown> = {}): FilterValues =>
  Object.fromEntries(Object.entries(params).map(([name, value]) => [name, read(name, value)]));
