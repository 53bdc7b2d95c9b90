/*
 * Translates a pressed entry into filter values. The category is looked up in the tree first, and
 * each type then adds its own part, such as the text or the brand.
 */
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import type { CategoryFilter, FilterValues } from '@/store/searchSlice';
import { getCategoryValueById } from '@/store/categoryTree';

export const SUGGESTION = { QUERY: 0, TITLE: 1, USER: 2, CATEGORY: 3, BRAND: 4, SUB_TYPE: 5 } as const;

/** The search for a pressed suggestion, and the text for the search field. Undefined for sellers and titles. */
export function getSuggestedSearch(
  entry: SearchEntry,
  categories?: CategoryTree,
): { text: string; search: FilterValues } | undefined {
  const { type = SUGGESTION.QUERY, label = '', sub = '', bid, sid } = entry;
  // Queries have their category in `c`, the other types in `id`.
  const id = type === SUGGESTION.QUERY ? entry.c : entry.id;
  const category = id === undefined || String(id) === '-1' ? undefined : getCategoryValueById(categories, id);
  // Not in the tree: the entry's own words serve as title, so 'Auto' with id '12' gives ['Auto',
  // '12'].
  const titled = (title: string): CategoryFilter => category ?? [title, id ?? -1];

  switch (type) {
    case SUGGESTION.QUERY: {
      const text = entry.value || entry.q || label;
      return { text, search: { q: text, c: category ?? entry.c ?? '-1' } };
    }
    case SUGGESTION.CATEGORY:
      return { text: label, search: { c: titled(label) } };
    case SUGGESTION.BRAND:
      // The label is the brand's name here, so the category's title comes from `sub`.
      return { text: label, search: { c: titled(sub), bid } };
    case SUGGESTION.SUB_TYPE:
      return { text: label, search: { c: titled(label), sid } };
  }
}
