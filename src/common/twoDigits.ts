/** For clocks and calendars. */
export const twoDigits = (part: number) => String(Math.floor(part)).padStart(2, '0');
