import reducer, { resetUserData, setUserData, userLogout } from './userSlice';

const preferences = { language: 'en', colorScheme: 2, theme: 2, nufComplete: 1 } as const;
const person = { userToken: 'token', email: 'ani@example.com', sessionCount: 5, reviewAsked: 1 } as const;
const signedIn = reducer(undefined, setUserData({ ...preferences, ...person }));

test('signing out leaves only how the phone is set up', () => {
  const { email, ...state } = reducer(signedIn, resetUserData());
  expect(email).toBeUndefined();
  expect(state).toMatchObject({ ...preferences, userToken: null, sessionCount: 0, reviewAsked: 0 });
});

test('a session that the server ended leaves the profile', () => {
  expect(reducer(signedIn, userLogout())).toMatchObject({ ...preferences, ...person, userToken: null });
});
