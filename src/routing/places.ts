/*
 * Translates route names that stand for a place inside a navigator into the route to open and its
 * parameters. `getPlace` looks the name up in `places` and calls the function found there; other
 * names come back unchanged with their parameters. The module declaration makes the extra names
 * valid as `RouteName`.
 */
import type { RouteName } from './routeParams';

type Place = (params?: object) => { name: string; params?: object };

const savedItems =
  (tab: string): Place =>
  () => ({ name: 'SavedItemsTab', params: { screen: 'SavedItemsScreen', params: { screen: tab }, initial: false } });

/** Route names that no navigator has, and the routes that they stand for. */
const places = {
  // Takes no parameters, in line with the `undefined` declared below; `initial: false` keeps the
  // tab's first screen beneath.
  MyItemsScreen: () => ({ name: 'AccountTab', params: { screen: 'MyItemsTabScreen', initial: false } }),
  SavedAdsScreen: savedItems('ads'),
  SavedSearchesScreen: savedItems('searches'),
  SavedUsersScreen: savedItems('users'),
  UserJobsResumesMenuScreen: (params) => ({ name: 'UserResumeEditScreen', params }),
} satisfies Record<string, Place>;

declare module './routeParams' {
  interface RouteParams {
    MyItemsScreen: undefined;
    SavedAdsScreen: undefined;
    SavedSearchesScreen: undefined;
    SavedUsersScreen: undefined;
    UserJobsResumesMenuScreen: { navigationTitle?: string } | undefined;
  }
}

const isPlace = (name: string): name is keyof typeof places => name in places;

export const getPlace = (name: RouteName, params?: object) => (isPlace(name) ? places[name](params) : { name, params });
