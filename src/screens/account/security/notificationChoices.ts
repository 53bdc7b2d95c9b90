import type { NotificationOption, NotificationSection } from '@/api/endpoints/SecurityReplies';

/** What was changed since the options came, by their keys. */
export type NotificationChanges = Record<string, 0 | 1>;

/** Each option as a list, also where the server numbered its parts. */
export const optionsOf = ({ data = [] }: NotificationSection) =>
  data.map((option) => Object.values(option) as NotificationOption);

/** Every option goes out, also those that can't be changed, each as JSON. */
export function getNotificationsBody(sections: NotificationSection[], changes: NotificationChanges) {
  const body = new FormData();
  for (const [, key, value] of sections.flatMap(optionsOf))
    body.append(key, JSON.stringify(changes[key] ?? value ?? null));
  return body;
}
