/*
 * Checks how long a call waits for a server that never answers, and that giving up early works.
 * `fetch` is replaced by a promise that ends only when its signal is aborted, and fake timers let
 * a minute pass at once. Whatever ends a call here must therefore come from the app's own limits.
 */
import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { isNetworkError } from '@/common/networkErrors';
import { createStore } from '@/store/store';
import { postingApi } from './endpoints/posting';
import { userApi } from './endpoints/user';
import { walletApi } from './endpoints/wallet';
import { baseQuery } from './request';

/** A server that never answers. As in React Native, the aborted fetch doesn't say why. */
const silence = ({ signal }: Request) =>
  new Promise<Response>((_resolve, reject) => {
    const end = () => reject(new Error('fetch failed: canceled'));
    // A signal that is already aborted fires no further event, so without this check the promise
    // would stay open for good.
    if (signal.aborted) end();
    signal.addEventListener('abort', end);
  });

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation((request) => silence(request as Request));
});
afterEach(() => {
  // Puts the real `fetch` back, so that each test starts with a fresh spy.
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const { dispatch } = createStore();
const form = new FormData();

test.each([
  { call: 'a read', start: () => dispatch(userApi.endpoints.getUserMe.initiate({})), seconds: 10 },
  {
    call: 'a purchase',
    start: () => dispatch(walletApi.endpoints.payItemWallet.initiate({ type: 'top', id: 1 })),
    seconds: 60,
  },
  {
    call: 'an upload',
    start: () => dispatch(postingApi.endpoints.uploadItemImage.initiate({ body: form })),
    seconds: 60,
  },
])('$call without an answer ends after $seconds s, and not as a lost connection', async ({ start, seconds }) => {
  const ended = jest.fn();
  const call = start();
  // An initiated RTK Query call resolves with an `error` field instead of rejecting, so `then`
  // also notices a failure.
  void call.then(ended);
  // Checks both sides of the limit: for 10 s the call must still be open at 9.9 s and have ended
  // by 10.1 s.
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 100);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect(ended).toHaveBeenCalled();
  const { error } = await call;
  expect(isNetworkError(error as Error)).toBe(false);
});

test('a call that was given up before it was sent ends at once', async () => {
  // The first call is given up through the signal of RTK Query, the second through the one in its
  // own arguments. No timer is advanced here, so a call that waited for its time limit would hang
  // the test.
  const [live, givenUp] = [new AbortController().signal, AbortSignal.abort()];
  const call = (api: AbortSignal, signal?: AbortSignal) =>
    baseQuery({ url: 'User/me', signal }, { signal: api } as BaseQueryApi, {});
  expect(await Promise.all([call(givenUp), call(live, givenUp)])).toMatchObject([{ error: {} }, { error: {} }]);
});
