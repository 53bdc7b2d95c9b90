import { useEffect, useEffectEvent } from 'react';
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setSearchFilterValues } from '@/store/searchSlice';
import { getCategoryValueById } from '@/store/categoryTree';

/** Links contain only a category's number. Adds its title to the search once the categories are loaded. */
export function useCategoryTitle(categories: CategoryTree | undefined) {
  const dispatch = useAppDispatch();
  const filterValues = useAppSelector(({ search }) => search.filterValues);
  const id = filterValues?.c;

  const addTitle = useEffectEvent((categoryId: number) => {
    const c = getCategoryValueById(categories, categoryId);
    if (c) dispatch(setSearchFilterValues({ ...filterValues, c }));
  });

  useEffect(() => {
    if (categories && typeof id === 'number') addTitle(id);
  }, [categories, id]);
}
