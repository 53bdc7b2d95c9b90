export type { ErrorUtils } from './scriptErrors';

/** The browser logs uncaught errors itself; what passes here are modules that are only about to be loaded. */
export const errorUtils = undefined;
