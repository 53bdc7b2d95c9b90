import type { ProveIdentity } from './identityKit';
import type { PushMessage, PushPermission } from './push';
import type { SignInKits } from './signInKits';

/** Stand-ins for phone features that browsers lack. Tests can set them as `window.kelvoKits` before the start. */
export type BrowserKits = {
  /** Remote settings by key. */
  remoteSettings?: Record<string, string>;
  buildNumber?: number;
  push?: {
    requestToken?: () => Promise<string | undefined>;
    getToken?: () => Promise<string | undefined>;
    getPermission?: () => Promise<PushPermission>;
    /** The message whose tap started the app. */
    launchMessage?: PushMessage;
  };
  /** The link that started the app, where it isn't the page's own address. */
  launchLink?: string;
  requestReview?: () => void;
  signIn?: SignInKits;
  proveIdentity?: ProveIdentity;
  /** As if people had refused access to their photos and camera. */
  refusesPictures?: boolean;
};

export const browserKits = (): BrowserKits => (globalThis as { kelvoKits?: BrowserKits }).kelvoKits ?? {};

export type KitEvents = { 'kelvo:link': string; 'kelvo:push': PushMessage; 'kelvo:push-tap': PushMessage };

/**
 * Listens for links and push messages that tests send to the running app:
 * `dispatchEvent(new CustomEvent('kelvo:link', { detail: 'kelvo://item/7' }))`.
 */
export function onKitEvent<Name extends keyof KitEvents>(name: Name, listener: (detail: KitEvents[Name]) => void) {
  const listen = (event: Event) => listener((event as CustomEvent<KitEvents[Name]>).detail);
  globalThis.addEventListener(name, listen);
  return () => globalThis.removeEventListener(name, listen);
}
