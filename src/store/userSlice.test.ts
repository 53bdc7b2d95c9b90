/*
 * Runs the user reducer on plain states, without a store. The tests share one signed-in state,
 * made by merging preferences and person over the initial state; the reducer returns new objects,
 * so no test alters it for the next.
 */
import reducer, { resetUserData, setUserData, userLogout, type UserState } from './userSlice';

const preferences = { language: 'en', colorScheme: 2, theme: 2, nufComplete: 1 } as const;
const person = { userToken: 'token', email: 'ani@example.com', sessionCount: 5, reviewAsked: 1 } as const;
const signedIn = reducer(undefined, setUserData({ ...preferences, ...person }));

test('signing out leaves only how the phone is set up', () => {
  const { email, ...state } = reducer(signedIn, resetUserData());
  expect(email).toBeUndefined();
  expect(state).toMatchObject({ ...preferences, userToken: null, sessionCount: 0, reviewAsked: 0 });
});

test('an account without a language leaves that of the phone', () => {
  // The null language falls through `??` to the stored 'en', while the token in the same payload
  // replaces 'token'.
  const account = { userToken: 'other', language: null } as unknown as Partial<UserState>;
  expect(reducer(signedIn, setUserData(account))).toMatchObject({ userToken: 'other', language: 'en' });
});

test('a session that the server ended leaves the profile', () => {
  expect(reducer(signedIn, userLogout())).toMatchObject({ ...preferences, ...person, userToken: null });
});
