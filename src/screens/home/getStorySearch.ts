/*
 * Turns a story's link into search filters, with the category taken from the path and the rest
 * from the query.
 */
import type { StoryTile } from '@/api/endpoints/AppInitData';
import type { FilterValues } from '@/store/searchSlice';

/**
 * Blank text must stay text, as `Number('')` would make it 0.
 */
const readNumber = (text: string) => (text.trim() && Number.isFinite(Number(text)) ? Math.trunc(Number(text)) : text);

/**
 * "_brand" with "3,7" gives [3, 7]; "3," gives [3].
 */
const readValue = (name: string, value: string) =>
  name.startsWith('_') && value.includes(',') ? value.split(',').filter(Boolean).map(readNumber) : readNumber(value);

/** The search that a story links to, such as "/cars/12?price1=1000&_brand=3,7". */
export function getStorySearch({ id, title = '', url = '' }: StoryTile): FilterValues {
  const [, path = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(url) ?? [];
  const filters = query
    .split('&')
    .map((piece) => piece.split('='))
    .filter(([name, value]) => name && value)
    .map(([name, value]) => [name, readValue(name, value)]);
  // The link's own filters are spread last, so they win over `c` and `_stfi`.
  return { c: [title, path.replace(/\D/g, '')], _stfi: readNumber(String(id)), ...Object.fromEntries(filters) };
}
