import type { NotificationActionType } from '../../src/common/enums';
import { notifications } from '../catalogue/notifications';
import type { Account, AccountNotification } from '../common/state';
import { now } from '../common/time';

/** Adds a notification to an account. It may be older than the latest one. */
export function notify(
  account: Account | undefined,
  action: NotificationActionType,
  { time = now(), adId }: Partial<Pick<AccountNotification, 'time' | 'adId'>> = {},
) {
  const template = notifications.find((notification) => notification.action === action);
  if (!account || !template) return;
  account.notifications.unshift({ ...template, adId, time, isRead: false });
  account.notifications.sort((a, b) => b.time - a.time);
}
