/*
 * Builds a picker's options as a map from label to id, and finds the label for an id.
 */
import type { Id } from '@/api/replies';

type Categories = Record<string, Id | { id: Id; ads_count?: number }>;

/** The picker's options by label, with "all categories" first. */
export function withAllCategories(allTitle: string, categories: Categories = {}): Record<string, Id> {
  // Cars with id 12 and a count of 5 becomes "Cars (5)": 12; a bare id keeps its plain title.
  const listed = Object.entries(categories).map(([title, category]) =>
    typeof category === 'object' ? [`${title} (${category.ads_count})`, category.id] : [title, category],
  );
  // Either the id -1 or the same label counts as present, so the entry isn't added twice.
  const hasAll = listed.some(([title, id]) => Number(id) === -1 || title === allTitle);
  return Object.fromEntries(hasAll ? listed : [[allTitle, -1], ...listed]);
}

/**
 * Compared as strings, so 12 and "12" match; an unknown id gives undefined.
 */
export const getCategoryTitle = (categories: Record<string, Id>, id: Id) =>
  Object.keys(categories).find((title) => String(categories[title]) === String(id));
