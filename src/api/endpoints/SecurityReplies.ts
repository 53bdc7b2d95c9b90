import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { FormSchema } from './FormSchema';

/** Sections by their titles; in each, the row's title and the key of what it opens. */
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
  /** The label of this device's own session; other sessions have none. */
  this_device?: string;
  /** Sent to the server to end the session. */
  token: string;
};

export type ActiveSessions = { list?: ActiveSession[] };

export const activeSessionsShape: Shape<ActiveSessions> = { list: [{}] };

/** The option's label, its name in the form, whether it is on, and whether it can't be changed. */
export type NotificationOption = [label: string, key: string, value: unknown, disabled?: unknown];

export type NotificationSection = { title?: string; data?: NotificationOption[] };

export const notificationSectionsShape: Shape<NotificationSection[]> = [{ data: ['places'] }];

export type DeleteAccountInfo = {
  /** The consequences of the deletion, one a line. */
  info?: string[];
  /** Shown once the code has been sent. */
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
