/*
 * Signs in two people in turn on a store of its own, with replies that name the token they were
 * requested with, and expects the second name to end up in the state.
 */
import { waitFor } from '@testing-library/react';
import { api } from '@/api/api';
import { createStore } from './store';
import { setUserData } from './userSlice';

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

test.each([0, 5])('a new session %i ms later sends its own request for the user', async (time) => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (sent) => {
    const token = new URL((sent as Request).url).searchParams.get('userToken');
    await wait(10);
    return new Response(JSON.stringify({ user: { name: token } }));
  });
  const { dispatch, getState } = createStore();
  for (const userToken of ['ani', 'aram']) {
    // Both pauses are shorter than the 10 ms reply, so the second session begins while the first
    // request is still open.
    await wait(time);
    dispatch(setUserData({ userToken }));
    dispatch(api.util.invalidateTags(['UserData']));
  }
  await waitFor(() => expect(getState().user.name).toBe('aram'));
});
