import type { Id } from '@/api/replies';
import { forSearch } from '@/common/forSearch';
import { filterByLabel } from '@/frames/listBox/listBoxRows';

/**
 * The options whose label contains the search text, both in the spelling of `forSearch`. Where options are lists, their
 * first element is searched instead.
 */
export function searchOptions(options: Record<string, Id>, search: string): Record<string, Id> {
  const [first] = Object.values(options) as unknown[];
  if (!Array.isArray(first) || !first.length) return filterByLabel(options, search);
  const part = forSearch(search);
  const says = (option: unknown) => forSearch(String((option as unknown[])[0] ?? ''));
  return Object.fromEntries(Object.entries(options).filter(([, option]) => says(option).includes(part)));
}
