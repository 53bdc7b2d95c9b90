import type { NotificationOption, NotificationSection } from '@/api/endpoints/SecurityReplies';

/** The options that people have changed, by key. */
export type NotificationChanges = Record<string, 0 | 1>;

/** Each option as an array; the server may send an object with the keys 0, 1, 2. */
export const optionsOf = ({ data = [] }: NotificationSection) =>
  data.map((option) => Object.values(option) as NotificationOption);

/** All options, also unchanged and locked ones, each as JSON. */
export function getNotificationsBody(sections: NotificationSection[], changes: NotificationChanges) {
  const body = new FormData();
  for (const [, key, value] of sections.flatMap(optionsOf))
    body.append(key, JSON.stringify(changes[key] ?? value ?? null));
  return body;
}
