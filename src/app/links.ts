import type { LinkingOptions, NavigationState, ParamListBase, PartialState } from '@react-navigation/native';
import type { TabsEnum } from '@/common/enums';
import { addressBar } from '@/platform/addressBar';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { settings } from '@/settings';

const tabPaths: Record<keyof typeof TabsEnum, string> = {
  HomeTab: '',
  SavedItemsTab: 'saved-items',
  ItemAddTab: 'add-item',
  MessagesTab: 'messages',
  AccountTab: 'account',
};

type Tab = keyof typeof tabPaths;
type Target = { tab: Tab } | { reviewOf: string };
type State = PartialState<NavigationState>;

const prefixes = [settings.siteOrigin, settings.siteOrigin.replace('://', '://www.')];

/** What a path of the site opens. The query is ignored: links come from anybody, so it can't be trusted. */
export function readPath(path: string): Target | undefined {
  const [name, id, ...rest] = path
    .replace(/[?#].*/s, '')
    .split('/')
    .filter(Boolean);
  const tab = (Object.keys(tabPaths) as Tab[]).find((key) => tabPaths[key] === (name ?? ''));
  if (tab && id === undefined) return { tab };
  if (name !== 'write-review' || id === undefined || rest.length) return undefined;
  try {
    return { reviewOf: decodeURIComponent(id) };
  } catch {
    return undefined;
  }
}

/** The path in a URL of the site; undefined for other sites, even if their URL begins with the same characters. */
export const getPathOfSite = (url: string) =>
  prefixes
    .map((prefix) => (url.startsWith(prefix) ? url.slice(prefix.length) : undefined))
    .find((path) => path !== undefined && /^([/?#]|$)/.test(path));

const reviewParams = (id: string) => ({ itemId: id, id });

const kitPath = '/kit';

/** The state that a link starts the app with: the tabs always lie beneath. */
export function getStateFromPath(path: string): State | undefined {
  if (process.env.EXPO_PUBLIC_KIT_PAGE && path === kitPath)
    return { index: 1, routes: [{ name: 'TabsNavigator' }, { name: 'KitNavigator' }] };
  const target = readPath(path);
  if (!target) return undefined;
  if ('tab' in target) return { routes: [{ name: 'TabsNavigator', state: { routes: [{ name: target.tab }] } }] };
  return {
    index: 1,
    routes: [{ name: 'TabsNavigator' }, { name: 'WriteReviewScreen', params: reviewParams(target.reviewOf) }],
  };
}

/**
 * The path for the browser's address bar: the review form's if it is in front, otherwise that of the open tab, even if
 * other screens cover it.
 */
export function getPathFromState({ routes, index = routes.length - 1 }: State | NavigationState): string {
  const { name, params } = routes[index];
  if (name === 'WriteReviewScreen') return `/write-review/${encodeURIComponent((params as { id: string }).id)}`;
  if (routes.slice(0, index + 1).some((route) => route.name === 'KitNavigator')) return kitPath;
  const tabs = routes.slice(0, index + 1).findLast((route) => route.name === 'TabsNavigator')?.state;
  const tab = tabs?.routes[tabs.index ?? 0].name as Tab | undefined;
  return `/${tab ? tabPaths[tab] : ''}`;
}

/** For links that reach the running app: opens the same screen as a link that starts it. */
export function openSiteLink(url: string) {
  const target = readPath(getPathOfSite(url) ?? '-');
  if (!target) return;
  if ('tab' in target) openRoute(navigationRef, target.tab);
  else openRoute(navigationRef, 'WriteReviewScreen', reviewParams(target.reviewOf));
}

/** Off in browsers, where React Navigation would keep a history of its own that leads back to closed screens. */
export const linking: LinkingOptions<ParamListBase> = {
  enabled: !addressBar,
  prefixes,
  getStateFromPath,
  getPathFromState,
  // `useIncoming` follows the links that reach the running app.
  subscribe: () => () => {},
};

export const getStartState = () => (addressBar ? getStateFromPath(addressBar.getPath()) : undefined);
