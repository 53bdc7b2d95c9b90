/** In seconds, as the app's replies count. */
export const DAY = 86_400;
export const now = () => Math.floor(Date.now() / 1000);

/** In milliseconds, as the state keeps its dates. */
export const DAY_IN_MS = 86_400_000;

/** For dates in words: wherever the marketplace runs, they are Armenia's, as on the phones of those who read them. */
export const zone = { timeZone: 'Asia/Yerevan' } as const;
