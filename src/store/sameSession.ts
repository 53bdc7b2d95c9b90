import type { UserState } from './userSlice';

/**
 * Take it when a request starts: the returned test tells, once the reply is there, whether the session is still the same.
 * What a late reply says of a person who has signed out must not be written back.
 */
export function sameSession(getState: () => unknown) {
  const tokenNow = () => (getState() as { user: UserState }).user.userToken;
  const token = tokenNow();
  return () => tokenNow() === token;
}
