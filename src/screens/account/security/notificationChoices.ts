import type { NotificationSection } from '@/api/endpoints/SecurityReplies';

/** What was changed since the options came, by their keys. */
export type NotificationChanges = Record<string, 0 | 1>;

/** Every option goes out, also those that can't be changed, each as JSON. */
export function getNotificationsBody(sections: NotificationSection[], changes: NotificationChanges) {
  const body = new FormData();
  for (const [, key, value] of sections.flatMap(({ data }) => data ?? []))
    body.append(key, JSON.stringify(changes[key] ?? value ?? null));
  return body;
}
