import type { Shape } from '@/api/makeSound';
import type { Id } from '@/api/replies';
import type { FormSchema } from './FormSchema';

/** Sections by their names; in each, what a row does by its title. */
export type UserAccountMenuData = Record<string, Record<string, string>>;

export const userAccountMenuShape: Shape<UserAccountMenuData> = { '*': {} };

/** The form to change the password: on its own, or in `form`. */
export type ChangePasswordForm = FormSchema & { form?: FormSchema };

export type ActiveSession = {
  id: Id;
  device?: string;
  name?: string;
  extra?: string;
  ip?: string;
  date?: string;
  /** What the session of this very device is called; other sessions have none. */
  this_device?: string;
  /** Ends the session. */
  token: string;
};

export type ActiveSessions = { list?: ActiveSession[] };

export const activeSessionsShape: Shape<ActiveSessions> = { list: [{}] };

/** What an option is called, its name in the form, whether it is on, and whether it can't be changed. */
export type NotificationOption = [label: string, key: string, value: unknown, disabled?: unknown];

export type NotificationSection = { title?: string; data?: NotificationOption[] };

export const notificationSectionsShape: Shape<NotificationSection[]> = [{ data: ['places'] }];

export type DeleteAccountInfo = {
  /** What the deletion brings with it. */
  info?: string[];
  /** What is said once the code has been sent. */
  success_message?: string;
};

export const deleteAccountInfoShape: Shape<DeleteAccountInfo> = { info: [] };

export type BlockedUserEntry = {
  user_id: Id;
  avatar?: string;
  name?: string;
  is_business?: boolean | number;
  member_since?: string;
};

export type BlockedUsers = { list?: BlockedUserEntry[] };

export const blockedUsersShape: Shape<BlockedUsers> = { list: [{}] };
