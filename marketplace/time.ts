/** In seconds, as the app's replies count. */
export const DAY = 86_400;
export const now = () => Math.floor(Date.now() / 1000);

/** In milliseconds, as the state keeps its dates. */
export const DAY_IN_MS = 86_400_000;
