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

/** The same for the person: also true after the server has ended the session, until somebody else signs in. */
export function samePerson(getState: () => unknown) {
  const personNow = () => String(getUserId((getState() as { user: UserState }).user));
  const person = personNow();
  return () => personNow() === person;
}
