/*
 * Finds the caller's account; undefined if signed out or not in `accounts`.
 */
import type { Call, Texts } from '../common/call';

export const me = ({ state, userId }: Call) => (userId === undefined ? undefined : state.accounts.get(userId));

export const signedOut: Texts = ['Log in first', 'Сначала войдите', 'Նախ մուտք գործեք'];
