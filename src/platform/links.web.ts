import { settings } from '@/settings';
import { browserKits, onKitEvent } from './browserKits';

const address = globalThis.location?.href;

export const getLaunchLink = async () => browserKits().launchLink ?? address;

/** Listens for links from tests (`kelvo:link`) and from the payment window, also from one opened before a reload. */
export function addLinkListener(listener: (link: string) => void) {
  const hear = ({ origin, data }: MessageEvent) => {
    if (origin !== new URL(settings.apiUrl, location.href).origin) return;
    if (typeof data === 'string' && data.startsWith('kelvo://')) listener(data);
  };
  addEventListener('message', hear);
  const stop = onKitEvent('kelvo:link', listener);
  return () => {
    removeEventListener('message', hear);
    stop();
  };
}
