import { AppState } from 'react-native';
import { createMMKV, deleteMMKV, existsMMKV } from 'react-native-mmkv';
import { createStorageKey, readStorageKey } from './keyStore';

export type KeyValueStorage = {
  get: (name: string) => string | undefined;
  /** Throws when it fails; the old value then stays whole. */
  set: (name: string, value: string) => void;
  /** Only in browsers, where people can delete stored values while the app runs. */
  isGone?: (name: string) => boolean;
  /** Only in browsers: calls `take` when another tab stores the value. `reload` reloads this tab. */
  watch?: (name: string, take: (value: string, reload: () => void) => void) => void;
};

const ID = 'kelvo';

/** Opens the encrypted storage; rejects when it can't be read right now. */
export async function openKeyValueStorage(): Promise<KeyValueStorage> {
  let encryptionKey = await readStorageKey();
  if (!encryptionKey) {
    // In the background, the phone may be locked and the key unreadable. In front, a missing key is lost for good.
    if (existsMMKV(ID)) {
      if (AppState.currentState === 'background') throw new Error('The storage key is out of reach');
      deleteMMKV(ID);
    }
    encryptionKey = await createStorageKey();
  }
  const storage = createMMKV({
    id: ID,
    encryptionKey,
    encryptionType: 'AES-256',
    recoveryStrategy: 'recover-on-error',
  });
  return {
    get: (name) => storage.getString(name),
    set: (name, value) => storage.set(name, value),
  };
}
