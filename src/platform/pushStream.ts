import { settings } from '@/settings';
import { addAppStateListener, isAppInFront } from './appState';
import { openKeyValueStorage } from './keyValueStorage';
import type { PushMessage } from './push';

/** The storage key of this browser's push token. */
const NAME = 'pushToken';

const listeners = new Set<(message: PushMessage) => void>();
let stream: EventSource | undefined;

/** Undefined before the first sign-in. */
export const getStreamToken = async () => (await openKeyValueStorage()).get(NAME);

/** Browsers allow six connections to a server over all windows, so only a visible window keeps its stream open. */
async function follow() {
  const token = await getStreamToken().catch(() => undefined);
  if (!token || !listeners.size || !isAppInFront()) {
    stream?.close();
    stream = undefined;
  } else if (!stream) {
    stream = new EventSource(`${settings.apiUrl}push/${encodeURIComponent(token)}`);
    stream.onmessage = ({ data }) => listeners.forEach((listener) => listener(JSON.parse(data)));
  }
}

export async function requestStreamToken() {
  const known = await getStreamToken();
  if (known) return known;
  const token = crypto.getRandomValues(new Uint32Array(4)).join('-');
  (await openKeyValueStorage()).set(NAME, token);
  follow();
  return token;
}

/** Listens for push messages of the local marketplace. */
export function addStreamListener(listener: (message: PushMessage) => void) {
  listeners.add(listener);
  const stopWatching = addAppStateListener(follow);
  follow();
  return () => {
    stopWatching();
    listeners.delete(listener);
    follow();
  };
}
