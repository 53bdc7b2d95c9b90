import { api } from '@/api/api';
import { createStore } from './store';
import { setUserData, userLogout } from './userSlice';

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
const settle = () => wait(50);

/** Answers as the server does for the token of each request. */
const request = jest.spyOn(globalThis, 'fetch').mockImplementation(async (sent) => {
  const token = new URL((sent as Request).url).searchParams.get('userToken');
  await wait(10);
  return new Response(JSON.stringify({ user: { name: token } }));
});

test('the current user is asked for once when the record is stale, and only while signed in', async () => {
  const { dispatch, getState } = createStore();
  const invalidate = async (...tags: ('AppInit' | 'UserData')[]) => {
    request.mockClear();
    dispatch(api.util.invalidateTags(tags));
    await settle();
    return request.mock.calls.length;
  };
  expect(await invalidate('UserData')).toBe(0);

  dispatch(setUserData({ userToken: 'ani' }));
  expect(await invalidate('AppInit')).toBe(0);
  expect(await invalidate('UserData', 'AppInit')).toBe(1);
  expect(getState().user.name).toBe('ani');
  expect(await invalidate('UserData')).toBe(1);

  dispatch(userLogout());
  expect(await invalidate('UserData', 'AppInit')).toBe(0);
});

test.each([0, 5])('a new session %i ms later does not make do with the request of the last one', async (time) => {
  const { dispatch, getState } = createStore();
  for (const userToken of ['ani', 'aram']) {
    await wait(time);
    dispatch(setUserData({ userToken }));
    dispatch(api.util.invalidateTags(['UserData']));
  }
  await settle();
  expect(getState().user.name).toBe('aram');
});
