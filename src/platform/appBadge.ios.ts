import { requireNativeModule } from 'expo';

const badgeModule = requireNativeModule<{ setBadge(count: number): Promise<void> }>('AppBadge');

export const setAppBadge = (count: number) => badgeModule.setBadge(count);
