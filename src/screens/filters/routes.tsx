/*
 * Declares the parameters of the filter screens and the category selector, and gives each route
 * its component and title. The two type maps are used twice: they extend the shared `RouteParams`,
 * and they type the route lists at the end, so parameters and entries are tied to the same names.
 * Several routes take a callback as a parameter, through which the opened screen can hand its
 * result to the caller.
 */
import type { CategoryRow } from '@/api/endpoints/AppInitData';
import type { DirectoryCategories } from '@/api/endpoints/BusinessDirectory';
import type { FilterForm } from '@/api/endpoints/FilterForm';
import type { LocationList } from '@/api/endpoints/LocationList';
import type { SectionItemsOptions } from '@/api/endpoints/SectionItemsReply';
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type { FilterValues } from '@/store/searchSlice';
import type { CategoryChoice } from './category/categoryEntries';
import type { OwnAdsFilters } from './ownAds/ownAdsFilters';

type FilterRoutes = {
  BusinessDirectoryFilters: {
    categoryList?: DirectoryCategories;
    filterParams?: { c?: Id };
    setFilterParams: (filters: { c: Id }) => void;
  };
  /** The request that the current results came from. */
  ItemsListFilters: { filterParams: object };
  /**
   * `filterParams` may be missing or partial, as the screen fills the gaps itself;
   * `setFilterParams` gets a complete set.
   */
  MyItemsListFilters: {
    filterParams?: Partial<OwnAdsFilters>;
    categoryList?: Record<string, Id>;
    locationList?: LocationList;
    setFilterParams: (filters: OwnAdsFilters) => void;
  };
  UserItemsListFilters: {
    filters?: FilterForm;
    options?: SectionItemsOptions;
    filterValues?: FilterValues;
    businessCategoryIds?: Id[];
    applyFilters: (values: FilterValues) => void;
    clearFilters?: () => void;
  };
};

type CategoryRoutes = {
  CategorySelectorScreen: Titled & {
    /** Its children are listed; without it, the top level. */
    categoryId?: Id;
    selectValue: (choice: CategoryChoice) => void;
    row?: CategoryRow;
  };
};

/**
 * Declaration merging: this adds the routes to an interface declared in another module. It affects
 * types only; the run-time entries are in the lists below.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends FilterRoutes, CategoryRoutes {}
}

/**
 * Each `import()` is wrapped in a function, so defining the list doesn't load the screens. The
 * paths are literal strings, because the bundler has to resolve them at build time.
 */
export const filterRoutes: RouteList<FilterRoutes> = {
  BusinessDirectoryFilters: { component: lazyScreen(() => import('./BusinessDirectoryFiltersView')), title: 'filters' },
  ItemsListFilters: { component: lazyScreen(() => import('./ItemsListFiltersView')), title: 'filters' },
  MyItemsListFilters: { component: lazyScreen(() => import('./ownAds/MyItemsListFiltersView')), title: 'filters' },
  UserItemsListFilters: { component: lazyScreen(() => import('./UserItemsListFiltersView')), title: 'filters' },
};

export const categoryRoutes: RouteList<CategoryRoutes> = {
  CategorySelectorScreen: {
    component: lazyScreen(() => import('./category/CategorySelectorScreen')),
    title: navigationTitle('category'),
  },
};
