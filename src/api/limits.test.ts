import { isNetworkError } from '@/common/networkErrors';
import { createStore } from '@/store/store';
import { postingApi } from './endpoints/posting';
import { userApi } from './endpoints/user';
import { walletApi } from './endpoints/wallet';

/** A server that never answers, and a phone's fetch: it ends without telling why it was aborted. */
const silence = ({ signal }: Request) =>
  new Promise<Response>((_resolve, reject) => {
    signal.addEventListener('abort', () => reject(new Error('fetch failed: canceled')));
  });

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation((request) => silence(request as Request));
});
afterEach(() => {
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
  void call.then(ended);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 100);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect(ended).toHaveBeenCalled();
  const { error } = await call;
  expect(isNetworkError(error as Error)).toBe(false);
});
