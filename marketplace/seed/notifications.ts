import { notifications } from '../catalogue/notifications';
import type { AccountNotification } from '../common/state';
import { DAY, now } from '../common/time';

/** One notification of each kind, a day apart. */
export const createNotifications = (): AccountNotification[] =>
  notifications.map((notification, i) => ({ ...notification, time: now() - i * DAY, isRead: i > 2 }));
