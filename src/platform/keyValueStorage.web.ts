import type { KeyValueStorage } from './keyValueStorage';

/** Rejects where the browser doesn't let pages store anything. */
export async function openKeyValueStorage(): Promise<KeyValueStorage> {
  const storage = window.localStorage;
  let isReloading = false;
  const reload = () => {
    isReloading = true;
    location.reload();
  };
  return {
    get: (name) => storage.getItem(name) ?? undefined,
    set: (name, value) => {
      // While the page reloads, the app would still store its own state, which is outdated.
      if (!isReloading) storage.setItem(name, value);
    },
    isGone: (name) => storage.getItem(name) === null,
    watch: (name, take) =>
      // Browsers send this event only to the other tabs.
      addEventListener('storage', ({ key, newValue }) => {
        if (key === name && newValue !== null) take(newValue, reload);
      }),
  };
}
