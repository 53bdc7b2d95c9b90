export type { ErrorUtils } from './scriptErrors';

/** Browsers log uncaught errors themselves. What Metro would report here are only modules still being loaded. */
export const errorUtils = undefined;
