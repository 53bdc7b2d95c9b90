import type { Id } from '@/api/replies';

/**
 * The positions of the chips that are on after a press. A first chip with the value 0 means "all": it switches all
 * others, and is on when they all are.
 */
export function toggleChip(on: number[], pressed: number, values: Id[]): number[] {
  const hasAll = values.includes(0);
  const places = values.map((_, place) => place);
  if (hasAll && values[pressed] === 0) return on.includes(0) ? [] : places;
  if (on.includes(pressed)) return on.filter((place) => place !== pressed && !(hasAll && place === 0));

  const next = [...on, pressed];
  const isAll = hasAll && !next.includes(0) && places.every((place) => place === 0 || next.includes(place));
  return isAll ? [0, ...next] : next;
}
