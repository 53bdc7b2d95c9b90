import type { StoryTile } from '@/api/endpoints/AppInitData';
import { readFilter, readNumber } from '@/common/readFilter';
import type { CategoryFilter, FilterValues } from '@/store/searchSlice';

/** The search that a story links to, such as "/cars/12?price1=1000&_brand=3,7". */
export function getStorySearch({ id, title = '', url = '' }: StoryTile): FilterValues {
  const [, path = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(url) ?? [];
  const filters = query
    .split('&')
    .map((piece) => piece.split('='))
    .filter(([name, value]) => name && value)
    .map(([name, value]) => [name, readFilter(name, value)]);
  // The digits in the path are the category's id.
  const c = [title, readNumber(path.replace(/\D/g, ''))] as CategoryFilter;
  return { c, _stfi: readNumber(id), ...Object.fromEntries(filters) };
}
