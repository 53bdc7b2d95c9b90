import type { KeyValueStorage } from './keyValueStorage';

/** Rejects where the browser keeps pages from storing anything. */
export async function openKeyValueStorage(): Promise<KeyValueStorage> {
  const storage = window.localStorage;
  let isOver = false;
  return {
    get: (name) => storage.getItem(name) ?? undefined,
    set: (name, value) => {
      // While the page reloads, the app still stores its last changes, which are outdated.
      if (!isOver) storage.setItem(name, value);
    },
    isGone: (name) => storage.getItem(name) === null,
    reloadWhen: (name, isOutdated) =>
      // Browsers send this event only to the other tabs.
      addEventListener('storage', ({ key, newValue }) => {
        if (key !== name || newValue === null || !isOutdated(newValue)) return;
        isOver = true;
        location.reload();
      }),
  };
}
