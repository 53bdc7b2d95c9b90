import { requireNativeModule } from 'expo';

const badgeModule = requireNativeModule<{ getBadge(): Promise<number>; setBadge(count: number): Promise<void> }>(
  'AppBadge',
);

export const getAppBadge = () => badgeModule.getBadge();

export const setAppBadge = (count: number) => badgeModule.setBadge(count);
