import { AppState } from 'react-native';
import { createMMKV, deleteMMKV, existsMMKV } from 'react-native-mmkv';
import { createStorageKey, readStorageKey } from './keyStore';

export type KeyValueStorage = {
  get: (name: string) => string | undefined;
  /** Throws when it fails; the old value then stays whole. */
  set: (name: string, value: string) => void;
  /** Where people can delete what is stored while the app runs. */
  isGone?: (name: string) => boolean;
  /** Where the app can be open twice: it starts anew once the other one has stored what makes this one's state outdated. */
  startAnewWhen?: (name: string, isOutdated: (value: string) => boolean) => void;
};

const ID = 'kelvo';

/** Opens the encrypted storage; rejects when it can't be read right now. */
export async function openKeyValueStorage(): Promise<KeyValueStorage> {
  let encryptionKey = await readStorageKey();
  if (!encryptionKey) {
    // Only on a phone in use is a key that can't be found surely gone, and what it encrypted with it.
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
