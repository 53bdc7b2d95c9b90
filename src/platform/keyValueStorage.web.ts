import type { KeyValueStorage } from './keyValueStorage';

/** Rejects where the browser keeps pages from storing anything. */
export async function openKeyValueStorage(): Promise<KeyValueStorage> {
  const storage = window.localStorage;
  let isOver = false;
  return {
    get: (name) => storage.getItem(name) ?? undefined,
    set: (name, value) => {
      // On its way out, the app stores what is left.
      if (!isOver) storage.setItem(name, value);
    },
    isGone: (name) => storage.getItem(name) === null,
    startAnewWhen: (name, isOutdated) =>
      // Only other tabs are told of what one stores.
      addEventListener('storage', ({ key, newValue }) => {
        if (key !== name || newValue === null || !isOutdated(newValue)) return;
        isOver = true;
        location.reload();
      }),
  };
}
