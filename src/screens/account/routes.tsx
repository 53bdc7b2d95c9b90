/*
 * Declares the screens of the account area in two matching halves: param types that say what a
 * screen may be opened with, and tables that say how it is loaded, titled and coloured. The param
 * types are merged into the app-wide RouteParams, while the tables are typed by the same groups,
 * so a screen missing from its table is meant to show up as a type error. The component imports
 * sit inside functions, so reading a table doesn't load its screens. The contact group is used
 * twice: as a table of its own, and spread into the settings table, which refines one entry.
 */
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type { StoredRoute } from '@/store/temporaryConfigSlice';

type AccountRoutes = {
  /**
   * The union with undefined lets the screen open without params, so its code must cope with both
   * missing params and a missing refresh.
   */
  AccountScreen: { refresh?: number } | undefined;
  SettingsScreen: undefined;
};

type HelpRoutes = {
  /**
   * There is no undefined here: a caller has to pass an id, because the route's key is built from
   * it.
   */
  HelpTopicScreen: { id: Id } & Titled;
  HelpIndexScreen: undefined;
};

type SupportRoutes = { ContactSupportScreen: object | undefined };

/** Profile screens that open both in the settings and in the account tab. */
type ProfileRoutes = {
  UserSettingsScreen: object | undefined;
  UserAccountMenuScreen: Titled | undefined;
  UserDeleteAccountScreen: Titled | undefined;
};

/** These also open over the tabs. */
type ContactRoutes = {
  UserChangePasswordScreen: Titled | undefined;
  /**
   * useHorizontalTransition is read by the settings table to choose the opening direction.
   * armenianOnly is a number, 0 or 1, not a boolean.
   */
  UserContactsScreen:
    { po?: Id; armenianOnly?: 0 | 1; returnTo?: StoredRoute; useHorizontalTransition?: boolean } | undefined;
};

type SettingsRoutes = {
  UserNotificationsOptionsScreen: undefined;
  BlockedUsersScreen: undefined;
  UserSessionsListScreen: Titled | undefined;
};

type DeletionRoutes = {
  /**
   * Both strings are required: the screen shows the message above the code field and sends the
   * password again when another code is asked for.
   */
  DeleteAccountVerification: { message: string; password: string } & Titled;
};

/**
 * Declaration merging adds these names to the shared interface, so the module path must match the
 * real one. A new group has to join the extends list as well as get a table; otherwise its screens
 * stay unknown to RouteParams.
 */
declare module '@/routing/routeParams' {
  interface RouteParams
    extends AccountRoutes, HelpRoutes, SupportRoutes, ProfileRoutes, ContactRoutes, SettingsRoutes, DeletionRoutes {}
}

export const accountRoutes: RouteList<AccountRoutes> = {
  AccountScreen: {
    component: lazyScreen(() => import('./menu/AccountScreen')),
    background: 'bgSecondary',
    title: 'my_account',
  },
  SettingsScreen: {
    component: lazyScreen(() => import('./settings/SettingsScreen')),
    background: 'bgSecondary',
    title: 'settings',
  },
};

export const helpRoutes: RouteList<HelpRoutes> = {
  HelpTopicScreen: {
    component: lazyScreen(() => import('./help/HelpTopicScreen')),
    title: navigationTitle(),
    // The id is part of the key, so topics 3 and 4 get "HelpTopicScreen3" and "HelpTopicScreen4"
    // and count as different screens, while the same topic gives the same key again.
    key: ({ id }) => `HelpTopicScreen${id}`,
  },
  HelpIndexScreen: { component: lazyScreen(() => import('./help/HelpIndexScreen')), title: 'help' },
};

export const supportRoutes: RouteList<SupportRoutes> = {
  ContactSupportScreen: {
    component: lazyScreen(() => import('./help/ContactSupportScreen')),
    background: 'bgSecondary',
    title: 'contact_support',
  },
};

export const profileRoutes: RouteList<ProfileRoutes> = {
  UserSettingsScreen: {
    component: lazyScreen(() => import('./profile/UserSettingsScreen')),
    background: 'bgSecondary',
  },
  UserAccountMenuScreen: {
    component: lazyScreen(() => import('./security/UserAccountMenuScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
  },
  UserDeleteAccountScreen: {
    component: lazyScreen(() => import('./security/UserDeleteAccountScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
  },
};

/**
 * The contacts entry has neither a title nor an opening direction here; the settings table adds
 * both.
 */
export const contactRoutes: RouteList<ContactRoutes> = {
  UserChangePasswordScreen: {
    component: lazyScreen(() => import('./security/UserChangePasswordScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    signedIn: true,
  },
  UserContactsScreen: {
    component: lazyScreen(() => import('./contacts/UserContactsScreen')),
    background: 'bgSecondary',
    signedIn: true,
  },
};

/**
 * The spread has to come first: the later UserContactsScreen entry replaces the spread one. It
 * copies the original entry before adding to it, so component, background and signedIn are kept.
 * With the spread last, the title and the opening would be lost.
 */
export const settingsRoutes: RouteList<SettingsRoutes & ContactRoutes> = {
  ...contactRoutes,
  UserContactsScreen: {
    ...contactRoutes.UserContactsScreen,
    title: 'contact_info',
    // A missing flag counts as false, so the screen rises from the bottom unless a caller asks for
    // the horizontal transition.
    opening: ({ useHorizontalTransition }) => (useHorizontalTransition ? 'right' : 'bottom'),
  },
  UserNotificationsOptionsScreen: {
    component: lazyScreen(() => import('./security/UserNotificationsOptionsScreen')),
    title: 'notifications',
  },
  BlockedUsersScreen: { component: lazyScreen(() => import('./security/BlockedUsersScreen')), title: 'blocked_users' },
  UserSessionsListScreen: {
    component: lazyScreen(() => import('./security/UserSessionsListScreen')),
    background: 'bgSecondary',
    title: navigationTitle('where_logged_in'),
  },
};

export const deletionRoutes: RouteList<DeletionRoutes> = {
  DeleteAccountVerification: {
    component: lazyScreen(() => import('./security/DeleteAccountVerification')),
    title: navigationTitle(),
    signedIn: true,
  },
};
