/*
 * Takes the sign-ins from `browserKits`; without them the result is empty.
 */
import { browserKits } from './browserKits';
import type { SignInKits } from './signInKits';

export const getSignInKits = (): SignInKits => browserKits().signIn ?? {};
