/** In seconds, like the times in replies. */
export const DAY = 86_400;
export const now = () => Math.floor(Date.now() / 1000);

/** In ms. The state has some times in ms and others in seconds; their comments say which. */
export const DAY_IN_MS = 86_400_000;

/** For writing dates in Armenian time, wherever the marketplace runs, as people's phones show it. */
export const zone = { timeZone: 'Asia/Yerevan' } as const;

/** Shifts a time in seconds, so that its day and year in UTC are those in Armenia. */
export const inArmenia = (time: number) => time + 4 * 3600;
export const yearOf = (time: number) => new Date(inArmenia(time) * 1000).getUTCFullYear();
/** The number of a day since 1970. */
export const dayOf = (time: number) => Math.floor(inArmenia(time) / DAY);
