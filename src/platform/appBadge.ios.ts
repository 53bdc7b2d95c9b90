import { requireNativeModule } from 'expo';

const badgeModule = requireNativeModule<{ getBadge(): Promise<number>; setBadge(count: number): Promise<void> }>(
  'AppBadge',
);

let change = Promise.resolve();

/** Until a change has been made, the system would tell the number before it. */
export const getAppBadge = () => change.catch(() => {}).then(() => badgeModule.getBadge());

export const setAppBadge = (count: number) => (change = badgeModule.setBadge(count));
