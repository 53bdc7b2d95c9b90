export type { ErrorUtils } from './scriptErrors';

/**
 * Browsers log uncaught errors themselves. Metro would add false alarms about modules whose code is still being loaded.
 */
export const errorUtils = undefined;
