import type { CategoryRow, CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import type { CategoryBreadcrumbs } from '@/store/appSlice';
import { buildBreadcrumbPath, getChildren, hasChildren } from '@/store/categoryTree';
import type { FilterValues } from '@/store/searchSlice';

export type CategoryChoice = [title: string, id: number, parentTitle?: string];

export type CategorySheetOpenArgs = {
  selectValue: (choice: CategoryChoice) => void;
  /** Only `c`, the category, is used. */
  filterValues?: FilterValues;
  /** Lists only the branches that lead to one of these. */
  allowedCategoryIds?: Id[];
};

/** A row of the sheet, indented by `level`. */
export type CategoryEntry = Pick<CategoryRow, 'title' | 'icon' | 'svgIcon' | 'svgIconDarkMode'> & {
  id: number;
  level: number;
};

export const ALL_CATEGORIES = 0;

/** What the sheet shows first: the category's children, or without any, its siblings. */
export function getBreadcrumbs(tree: CategoryTree, id: number): CategoryBreadcrumbs {
  const path = buildBreadcrumbPath(tree, id);
  const currentCategoryId = hasChildren(tree, id) ? id : (path.at(-2)?.id ?? 0);
  return { currentPath: path.slice(0, -1), currentCategoryId };
}

/** Whether the category or one below it is allowed. */
const hasAllowedInSubtree = (tree: CategoryTree, id: Id, allowed?: Id[]): boolean =>
  !allowed ||
  allowed.some((one) => String(one) === String(id)) ||
  getChildren(tree, id).some((child) => hasAllowedInSubtree(tree, child.id, allowed));

/** The rows of the sheet: the top level, or the path to a category and its children. */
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
