import { browserKits, onKitEvent } from './browserKits';
import type { PushMessage, PushPermission } from './push';

export const requestPushToken = async (): Promise<string | undefined> => browserKits().push?.requestToken?.();

export const getPushToken = async (): Promise<string | undefined> => browserKits().push?.getToken?.();

export const getPushPermission = async (): Promise<PushPermission> =>
  (await browserKits().push?.getPermission?.()) ?? 'given';

export const getLaunchPush = async () => browserKits().push?.launchMessage ?? null;

export const addPushTapListener = (listener: (message: PushMessage) => void) => onKitEvent('kelvo:push-tap', listener);

export const addPushListener = (listener: (message: PushMessage) => void) => onKitEvent('kelvo:push', listener);
