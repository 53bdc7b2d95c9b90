import type { ItemCardData } from '@/api/endpoints/ItemCardData';

/** A search for ads like this one: its category and the first words of its title. */
export function getSimilarSearch({ title, category_id }: Pick<ItemCardData, 'title' | 'category_id'>) {
  const words = title?.split(/[\s,]+/).filter(Boolean);
  return {
    c: category_id ? String(category_id) : '-1',
    ...(words?.length && { q: words.slice(0, 3).join(' ') }),
  };
}
