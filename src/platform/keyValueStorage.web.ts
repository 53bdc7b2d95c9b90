import type { KeyValueStorage } from './keyValueStorage';

/** Rejects where the browser keeps pages from storing anything. */
export async function openKeyValueStorage(): Promise<KeyValueStorage> {
  const storage = window.localStorage;
  return {
    get: (name) => storage.getItem(name) ?? undefined,
    set: (name, value) => storage.setItem(name, value),
  };
}
