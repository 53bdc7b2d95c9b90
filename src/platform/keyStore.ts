import { uuid } from 'expo-modules-core';
import * as SecureStore from 'expo-secure-store';

const NAME = 'storageKey';

/** The key never leaves this device, so a backup of what it encrypts is worthless elsewhere. */
const options: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** Null when there is none; rejects when the key store can't be read right now, as on a phone not unlocked yet. */
export const readStorageKey = () => SecureStore.getItemAsync(NAME, options);

/** Makes a new key, of 32 characters. */
export async function createStorageKey() {
  const key = uuid.v4().replace(/-/g, '');
  await SecureStore.setItemAsync(NAME, key, options);
  return key;
}
