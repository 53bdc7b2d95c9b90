import { AppState } from 'react-native';
import { openKeyValueStorage, type KeyValueStorage } from '@/platform/keyValueStorage';
import { api } from '@/api/api';
import { cleanRecentAds } from './cleanRecentAds';
import { cleanOutbox } from './cleanOutbox';
import { writingReplaced } from './outboxSlice';
import { restoreState, type RootState } from './rootReducer';
import type { AppStore } from './store';
import { setUserData, type UserState } from './userSlice';

/** Slices that outlive the app. Each is stored as a value of its own, so that only what has changed is written. */
const persistedSlices = [
  'user',
  'feed',
  'myItemsList',
  'savedItems',
  'recentAds',
  'search',
  'messagesList',
  'item',
  'outbox',
  'app',
] as const;

type PersistedSlice = (typeof persistedSlices)[number];

/** 7 is the version of the format. A later version would have to migrate the values stored under this one. */
const nameOf = (slice: PersistedSlice) => `root7/${slice}`;

/** In ms: typing a search changes the state with every letter. */
const WRITE_PAUSE = 500;

const clean: Partial<Record<PersistedSlice, (fields: object) => object>> = {
  recentAds: cleanRecentAds,
  outbox: cleanOutbox,
};

/** The stored fields, undefined when they are damaged. */
function parseSlice(slice: PersistedSlice, text: string): object | undefined {
  try {
    const fields: unknown = JSON.parse(text);
    if (typeof fields !== 'object' || fields === null || Array.isArray(fields)) return undefined;
    return clean[slice]?.(fields) ?? fields;
  } catch {
    return undefined;
  }
}

/** Restores the state of earlier runs into the store, then keeps the storage up to date with it. */
export function createPersistor({ getState, dispatch, subscribe }: AppStore, openStorage = openKeyValueStorage) {
  const listeners = new Set<() => void>();
  const damaged = new Set<PersistedSlice>();
  const fresh: Record<string, unknown> = getState().user;
  let storage: KeyValueStorage | undefined;
  let isOpening = false;
  let isRestored = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The slices as they were last read or written. */
  let written: Partial<RootState> = {};

  function readState(from: KeyValueStorage): Pick<RootState, PersistedSlice> {
    const state = getState();
    const slices = persistedSlices.map((slice) => {
      const text = from.get(nameOf(slice));
      if (text === undefined) return [slice, state[slice]];
      const stored = parseSlice(slice, text);
      if (!stored) damaged.add(slice);
      // Fields that a newer version of the app has gained start from their initial values.
      return [slice, { ...state[slice], ...stored }];
    });
    return Object.fromEntries(slices) as Pick<RootState, PersistedSlice>;
  }

  function putBack(stored: ReturnType<typeof readState>) {
    const { user, outbox } = getState();
    written = stored;
    const state = { ...stored, ...(user.userToken && { outbox }) };
    if (user.userToken) {
      // Somebody signed in before the storage could be read; the stored session counts as ended.
      dispatch(restoreState({ ...state, user: { ...stored.user, userToken: null } }));
      dispatch(setUserData(Object.fromEntries(Object.entries(user).filter(([name, value]) => value !== fresh[name]))));
    } else {
      dispatch(restoreState(state));
    }
    // Everything loaded so far belongs to another session.
    if (isRestored) dispatch(api.util.invalidateTags(['UserData', 'AppInit']));
  }

  async function restore() {
    if (isOpening) return;
    isOpening = true;
    const wasInBackground = AppState.currentState === 'background';
    try {
      const opened = await openStorage();
      putBack(readState(opened));
      storage = opened;
      // After a sign-in or sign-out in another browser tab this one reloads, as its next write would undo that.
      opened.watch?.(nameOf('user'), (text, reload) => {
        const user: Partial<UserState> = { userToken: null, ...parseSlice('user', text) };
        if (user.userToken !== getState().user.userToken) reload();
      });
      // Takes over what people write or send in another tab. This tab's next write would otherwise undo it.
      opened.watch?.(nameOf('outbox'), (text) => {
        const outbox = parseSlice('outbox', text);
        const isWritten = getState().outbox === written.outbox;
        if (outbox) dispatch(writingReplaced(outbox));
        if (isWritten) written = { ...written, outbox: getState().outbox };
      });
    } catch {
      // Until the storage can be read nothing is written; the next time the app comes to the front it is tried again.
    }
    isOpening = false;
    if (!storage && AppState.currentState === 'background') return;
    if (!storage && wasInBackground) return restore();
    isRestored = true;
    for (const listener of listeners) listener();
  }

  function write(slice: PersistedSlice, to: KeyValueStorage) {
    if (damaged.has(slice)) {
      to.set(`${nameOf(slice)}/damaged`, to.get(nameOf(slice)) ?? '');
      damaged.delete(slice);
    }
    to.set(nameOf(slice), JSON.stringify(getState()[slice]));
  }

  /**
   * Whether people have deleted the browser's data, and the session with it: writing would bring that back. A session
   * that was never stored doesn't count.
   */
  const isSessionDeleted = ({ user }: RootState, from: KeyValueStorage) =>
    !!user.userToken && user.userToken === written.user?.userToken && !!from.isGone?.(nameOf('user'));

  function flush() {
    clearTimeout(timer);
    timer = undefined;
    const state = getState();
    if (!storage || isSessionDeleted(state, storage)) return;
    for (const slice of persistedSlices) {
      if (state[slice] === written[slice]) continue;
      try {
        write(slice, storage);
        written = { ...written, [slice]: state[slice] };
      } catch {
        // The old value is intact, and the next flush tries again.
        console.warn(`The ${slice} state could not be stored`);
      }
    }
  }

  subscribe(() => {
    const state = getState();
    if (!storage || persistedSlices.every((slice) => state[slice] === written[slice])) return;
    // Writes at once: a payment app opens next, and the phone may close this app behind it.
    if (state.app.unfinishedPurchase !== written.app?.unfinishedPurchase) return flush();
    // Timers rest while the app is in the background, and it may be ended there without notice.
    if (AppState.currentState !== 'active') queueMicrotask(flush);
    else timer ??= setTimeout(flush, WRITE_PAUSE);
  });

  AppState.addEventListener('change', (appState) => {
    if (appState !== 'active') queueMicrotask(flush);
    else if (!storage) restore();
  });

  restore();

  return {
    isRestored: () => isRestored,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
