import { getUserId, type UserState } from './userSlice';

/**
 * Call it when a request starts. The function that it returns tells, once the reply is there, whether the session is
 * still the same: a late reply about somebody who has signed out must not be stored.
 */
export function sameSession(getState: () => unknown) {
  const tokenNow = () => (getState() as { user: UserState }).user.userToken;
  const token = tokenNow();
  return () => tokenNow() === token;
}

/** Like `sameSession`, but for the person: still true after the server has ended the session, not after a sign-out. */
export function samePerson(getState: () => unknown) {
  const personNow = () => String(getUserId((getState() as { user: UserState }).user));
  const person = personNow();
  return () => personNow() === person;
}
