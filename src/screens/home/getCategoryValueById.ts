import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';

/** A category as searches hold it: its title and id, and below the top level its parent's title. */
export function getCategoryValueById(
  tree: CategoryTree | undefined,
  id: Id,
): [title: string, id: Id, parentTitle?: string] | undefined {
  const find = (wanted: Id) =>
    Object.entries(tree ?? {})
      .map(([parent, rows]) => ({ parent, row: rows.find((row) => row.id === wanted) }))
      .find(({ row }) => row);

  const { parent, row } = find(id) ?? {};
  if (!row) return undefined;
  const parentTitle = parent === '0' ? undefined : find(Number(parent))?.row?.title;
  return parentTitle === undefined ? [row.title, row.id] : [row.title, row.id, parentTitle];
}
