/*
 * Joins two sources of push messages: the browser kit and the event stream. For tokens the kit's
 * own functions come first, with the stream's as the fallback.
 */
import { browserKits, onKitEvent } from './browserKits';
import type { PushMessage, PushPermission } from './push';
import { addStreamListener, getStreamToken, requestStreamToken } from './pushStream';

/**
 * The chosen function is called without its object, so a kit's function can't rely on `this`.
 */
export const requestPushToken = (): Promise<string | undefined> =>
  (browserKits().push?.requestToken ?? requestStreamToken)();

export const getPushToken = (): Promise<string | undefined> => (browserKits().push?.getToken ?? getStreamToken)();

export const getPushPermission = async (): Promise<PushPermission> =>
  (await browserKits().push?.getPermission?.()) ?? 'given';

export const getLaunchPush = async () => browserKits().push?.launchMessage ?? null;

export const addPushTapListener = (listener: (message: PushMessage) => void) => onKitEvent('kelvo:push-tap', listener);

export function addPushListener(listener: (message: PushMessage) => void) {
  // Both sources are listened to at once, so the returned function has to stop both.
  const stops = [onKitEvent('kelvo:push', listener), addStreamListener(listener)];
  return () => stops.forEach((stop) => stop());
}
