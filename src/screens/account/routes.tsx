import { lazy } from 'react';
import type { Id } from '@/api/replies';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type { StoredRoute } from '@/store/temporaryConfigSlice';

type AccountRoutes = {
  AccountScreen: { refresh?: number } | undefined;
  SettingsScreen: undefined;
};

type HelpRoutes = {
  HelpTopicScreen: { id: Id } & Titled;
  HelpIndexScreen: undefined;
};

type SupportRoutes = { ContactSupportScreen: object | undefined };

/** The settings that the account tab has too. */
type ProfileRoutes = {
  UserSettingsScreen: object | undefined;
  UserAccountMenuScreen: Titled | undefined;
  UserDeleteAccountScreen: Titled | undefined;
};

/** These also open over the tabs. */
type ContactRoutes = {
  UserChangePasswordScreen: Titled | undefined;
  UserContactsScreen:
    { po?: Id; armenianOnly?: 0 | 1; returnTo?: StoredRoute; useHorizontalTransition?: boolean } | undefined;
};

type SettingsRoutes = {
  UserNotificationsOptionsScreen: undefined;
  BlockedUsersScreen: undefined;
  UserSessionsListScreen: Titled | undefined;
};

type DeletionRoutes = {
  DeleteAccountVerification: { message: string; password: string } & Titled;
};

declare module '@/routing/routeParams' {
  interface RouteParams
    extends AccountRoutes, HelpRoutes, SupportRoutes, ProfileRoutes, ContactRoutes, SettingsRoutes, DeletionRoutes {}
}

export const accountRoutes: RouteList<AccountRoutes> = {
  AccountScreen: { component: lazy(() => import('./menu/AccountScreen')), title: 'my_account' },
  SettingsScreen: { component: lazy(() => import('./settings/SettingsScreen')), title: 'settings' },
};

export const helpRoutes: RouteList<HelpRoutes> = {
  HelpTopicScreen: {
    component: lazy(() => import('./help/HelpTopicScreen')),
    title: navigationTitle(),
    key: ({ id }) => `HelpTopicScreen${id}`,
  },
  HelpIndexScreen: { component: lazy(() => import('./help/HelpIndexScreen')), title: 'help' },
};

export const supportRoutes: RouteList<SupportRoutes> = {
  ContactSupportScreen: { component: lazy(() => import('./help/ContactSupportScreen')), title: 'contact_support' },
};

export const profileRoutes: RouteList<ProfileRoutes> = {
  UserSettingsScreen: { component: lazy(() => import('./profile/UserSettingsScreen')) },
  UserAccountMenuScreen: {
    component: lazy(() => import('./security/UserAccountMenuScreen')),
    title: navigationTitle(),
  },
  UserDeleteAccountScreen: {
    component: lazy(() => import('./security/UserDeleteAccountScreen')),
    title: navigationTitle(),
  },
};

export const contactRoutes: RouteList<ContactRoutes> = {
  UserChangePasswordScreen: {
    component: lazy(() => import('./security/UserChangePasswordScreen')),
    title: navigationTitle(),
    signedIn: true,
  },
  UserContactsScreen: { component: lazy(() => import('./contacts/UserContactsScreen')), signedIn: true },
};

export const settingsRoutes: RouteList<SettingsRoutes & ContactRoutes> = {
  ...contactRoutes,
  UserContactsScreen: {
    ...contactRoutes.UserContactsScreen,
    title: 'contact_info',
    opening: ({ useHorizontalTransition }) => (useHorizontalTransition ? 'right' : 'bottom'),
  },
  UserNotificationsOptionsScreen: {
    component: lazy(() => import('./security/UserNotificationsOptionsScreen')),
    title: 'notifications',
  },
  BlockedUsersScreen: { component: lazy(() => import('./security/BlockedUsersScreen')), title: 'blocked_users' },
  UserSessionsListScreen: {
    component: lazy(() => import('./security/UserSessionsListScreen')),
    title: navigationTitle('where_logged_in'),
  },
};

export const deletionRoutes: RouteList<DeletionRoutes> = {
  DeleteAccountVerification: {
    component: lazy(() => import('./security/DeleteAccountVerification')),
    title: navigationTitle(),
    signedIn: true,
  },
};
