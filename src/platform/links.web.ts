import { browserKits, onKitEvent } from './browserKits';

const address = globalThis.location?.href;

export const getLaunchLink = async () => browserKits().launchLink ?? address;

export const addLinkListener = (listener: (link: string) => void) => onKitEvent('kelvo:link', listener);
