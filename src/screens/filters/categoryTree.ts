import type { CategoryRow, CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import type { CategoryBreadcrumbs } from '@/store/appSlice';
import type { FilterValues } from '@/store/searchSlice';

export type CategoryChoice = [title: string, id: number, parentTitle?: string];

export type CategorySheetOpenArgs = {
  selectValue: (choice: CategoryChoice) => void;
  /** Only the category is read. */
  filterValues?: FilterValues;
  /** Lists only the branches that lead to one of these. */
  allowedCategoryIds?: Id[];
};

type Path = CategoryBreadcrumbs['currentPath'];

/** A row of the sheet; `level` sets it in. */
export type CategoryEntry = Pick<CategoryRow, 'title' | 'icon' | 'svgIcon' | 'svgIconDarkMode'> & {
  id: number;
  level: number;
};

export const ALL_CATEGORIES = 0;

/** The tree also holds entries that are no categories, such as the way to the business directory. */
export const getChildren = (tree: CategoryTree, parent: Id) =>
  (tree[parent] ?? []).filter(({ id }) => !Number.isNaN(Number(id)));

export const hasChildren = (tree: CategoryTree, id: Id) => getChildren(tree, id).length > 0;

/** From the top level down to the category itself; empty for one that the tree doesn't have. */
export function buildBreadcrumbPath(tree: CategoryTree, id: number, parent: Id = 0, level = 1): Path {
  for (const row of getChildren(tree, parent)) {
    const step = { title: row.title, id: Number(row.id), level };
    if (step.id === id) return [step];
    const below = buildBreadcrumbPath(tree, id, row.id, level + 1);
    if (below.length) return [step, ...below];
  }
  return [];
}

/** Where the sheet opens: at the children of the category, or among its neighbours if it has none. */
export function getBreadcrumbs(tree: CategoryTree, id: number): CategoryBreadcrumbs {
  const path = buildBreadcrumbPath(tree, id);
  const currentCategoryId = hasChildren(tree, id) ? id : (path.at(-2)?.id ?? 0);
  return { currentPath: path.slice(0, -1), currentCategoryId };
}

/** Parents of an allowed category count as allowed. */
const hasAllowedInSubtree = (tree: CategoryTree, id: Id, allowed?: Id[]): boolean =>
  !allowed ||
  allowed.some((one) => String(one) === String(id)) ||
  getChildren(tree, id).some((child) => hasAllowedInSubtree(tree, child.id, allowed));

/** What the sheet lists: the top level, or the way down to a category and then its children. */
export function getCurrentDisplayItems(
  tree: CategoryTree,
  { currentPath, currentCategoryId }: CategoryBreadcrumbs,
  { allowed, allTitle }: { allowed?: Id[]; allTitle: string },
): CategoryEntry[] {
  const childrenAt = (parent: number, level: number) =>
    getChildren(tree, parent)
      .filter(({ id }) => hasAllowedInSubtree(tree, id, allowed))
      .map((row) => ({ ...row, id: Number(row.id), level }));
  if (currentCategoryId === null) return childrenAt(0, 0);

  const current = Object.values(tree)
    .flat()
    .find(({ id }) => Number(id) === currentCategoryId);
  const isInPath = currentPath.at(-1)?.id === currentCategoryId;
  const level = currentPath.length + 1;
  return [
    { title: allTitle, id: ALL_CATEGORIES, level: 0 },
    ...currentPath.map(({ title, id }, i) => ({ title, id, level: i + 1 })),
    ...(current && !isInPath ? [{ title: current.title, id: currentCategoryId, level }] : []),
    ...childrenAt(currentCategoryId, level + 1),
  ];
}
