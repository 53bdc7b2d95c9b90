/*
 * Makes the name `ru` refer to the very object that holds the English table.
 */
import { en } from './en';
export const ru = en;
