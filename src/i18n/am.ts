/*
 * Makes the name `am` refer to the very object that holds the English table.
 */
import { en } from './en';
export const am = en;
