/** In seconds, as the app's replies count. */
export const DAY = 86_400;
export const now = () => Math.floor(Date.now() / 1000);

/** In milliseconds. The state keeps some times so, the others in seconds; it says which. */
export const DAY_IN_MS = 86_400_000;

/** For dates in words: wherever the marketplace runs, they are Armenia's, as on the phones of those who read them. */
export const zone = { timeZone: 'Asia/Yerevan' } as const;

/** Days, and with them years, change when they do in Armenia. */
export const inArmenia = (time: number) => time + 4 * 3600;
export const yearOf = (time: number) => new Date(inArmenia(time) * 1000).getUTCFullYear();
/** The number of a day since 1970. */
export const dayOf = (time: number) => Math.floor(inArmenia(time) / DAY);
