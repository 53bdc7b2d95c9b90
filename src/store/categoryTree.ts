import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import type { CategoryBreadcrumbs } from './appSlice';

/** The tree also holds entries that are no categories, such as the way to the business directory. */
export const getChildren = (tree: CategoryTree, parent: Id) =>
  (tree[parent] ?? []).filter(({ id }) => !Number.isNaN(Number(id)));

export const hasChildren = (tree: CategoryTree, id: Id) => getChildren(tree, id).length > 0;

/** From the top level down to the category itself; empty for one that the tree doesn't have. */
export function buildBreadcrumbPath(
  tree: CategoryTree,
  id: number,
  parent: Id = 0,
  level = 1,
): CategoryBreadcrumbs['currentPath'] {
  for (const row of getChildren(tree, parent)) {
    const step = { title: row.title, id: Number(row.id), level };
    if (step.id === id) return [step];
    const below = buildBreadcrumbPath(tree, id, row.id, level + 1);
    if (below.length) return [step, ...below];
  }
  return [];
}

export const findCategory = (tree: CategoryTree | undefined, categoryId: Id | undefined) =>
  Object.values(tree ?? {})
    .flat()
    .findLast(({ id }) => String(id) === String(categoryId));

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
