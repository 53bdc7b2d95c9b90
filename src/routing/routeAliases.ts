/*
 * Lets callers open routes by names that aren't registered in a navigator. `resolveRoute` turns
 * such a name into a real route with nested parameters and passes other names through, so
 * `openRoute` and `replaceRoute` call it before they search the navigators.
 */
import type { RouteName } from './routeParams';

type Alias = (params?: object) => { name: string; params?: object };

/**
 * The two `screen` values differ in level: for 'ads', the outer one picks `SavedItemsScreen` in
 * the tab, and the inner one is a parameter of that screen.
 */
const savedItems =
  (tab: string): Alias =>
  () => ({ name: 'SavedItemsTab', params: { screen: 'SavedItemsScreen', params: { screen: tab }, initial: false } });

/** Route names that no navigator has, and the routes that they stand for. */
const routeAliases = {
  MyItemsScreen: () => ({ name: 'AccountTab', params: { screen: 'MyItemsTabScreen', initial: false } }),
  SavedAdsScreen: savedItems('ads'),
  SavedSearchesScreen: savedItems('searches'),
  SavedUsersScreen: savedItems('users'),
  UserJobsResumesMenuScreen: (params) => ({ name: 'UserResumeEditScreen', params }),
} satisfies Record<string, Alias>;

declare module './routeParams' {
  interface RouteParams {
    MyItemsScreen: undefined;
    SavedAdsScreen: undefined;
    SavedSearchesScreen: undefined;
    SavedUsersScreen: undefined;
    UserJobsResumesMenuScreen: { navigationTitle?: string } | undefined;
  }
}

const isAlias = (name: string): name is keyof typeof routeAliases => name in routeAliases;

export const resolveRoute = (name: RouteName, params?: object) =>
  isAlias(name) ? routeAliases[name](params) : { name, params };
