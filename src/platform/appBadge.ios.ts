import { requireNativeModule } from 'expo';

const badgeModule = requireNativeModule<{ getBadge(): Promise<number>; setBadge(count: number): Promise<void> }>(
  'AppBadge',
);

let change = Promise.resolve();

/** Waits for a change under way; until then iOS would return the old number. */
export const getAppBadge = () => change.catch(() => {}).then(() => badgeModule.getBadge());

export const setAppBadge = (count: number) => (change = badgeModule.setBadge(count));
