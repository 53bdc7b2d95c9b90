/*
 * Runs the polling on fake timers to fix its rhythm, its time limit and its end on an abort.
 * `start` launches an attempt with scripted replies and returns spies for the requests and the
 * result; the clock is advanced asynchronously, so that promises between timers can settle.
 */
import type { ImIDResultReply } from '@/api/endpoints/ImIDReplies';
import { ImIDResult } from '@/common/enums';
import { pollImID } from './pollImID';

beforeEach(() => jest.useFakeTimers());

/**
 * The length is tested, not the reply, because an undefined entry stands for a lost request. Once
 * the script is used up, the answer stays 'not ready'.
 */
function start(replies: (ImIDResultReply | undefined)[]) {
  const attempt = new AbortController();
  const ask = jest.fn(async () => (replies.length ? replies.shift() : { ready: false }));
  const ended = jest.fn();
  pollImID(ask, attempt.signal).then(ended);
  return { attempt, ask, ended };
}

test('asks after 5 seconds, and again 700 ms after each reply, also after a lost one', async () => {
  const outcome = { ready: true, authResult: 1 } as const;
  const { ask, ended } = start([{ ready: false }, undefined, outcome]);
  await jest.advanceTimersByTimeAsync(4999);
  expect(ask).toHaveBeenCalledTimes(0);
  await jest.advanceTimersByTimeAsync(1);
  expect(ask).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(699);
  expect(ask).toHaveBeenCalledTimes(1);
  // Ends exactly at 6400 ms, after requests at 5000, 5700 and 6400.
  await jest.advanceTimersByTimeAsync(701);
  expect(ask).toHaveBeenCalledTimes(3);
  expect(ended).toHaveBeenCalledWith(outcome);
});

test('never asks while a request is under way', async () => {
  const ask = jest.fn(() => new Promise<undefined>(() => {}));
  pollImID(ask, new AbortController().signal);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(1);
});

test.each([
  ['counts as cancelled', { ready: false }, { authResult: ImIDResult.Canceled }],
  ['has no result without an answer', undefined, undefined],
])('what isn’t confirmed within 200 seconds %s', async (_, reply, outcome) => {
  const { ask, ended } = start([]);
  ask.mockResolvedValue(reply);
  // The limit runs from 5000 ms, so it is reached at 205,000. Requests come every 700 ms: the one
  // at 204,500 is too early, and the one at 205,200 ends the polling.
  await jest.advanceTimersByTimeAsync(204_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2000);
  expect(ended).toHaveBeenCalledWith(outcome);
  const asked = ask.mock.calls.length;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(ask).toHaveBeenCalledTimes(asked);
});

// The times lie before the first request, right after it and in the pause that follows.
test.each([0, 5000, 5300])('an attempt that ended after %i ms asks no more', async (time) => {
  const { attempt, ask, ended } = start([]);
  await jest.advanceTimersByTimeAsync(time);
  const asked = ask.mock.calls.length;
  attempt.abort();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(ask).toHaveBeenCalledTimes(asked);
  expect(ended).toHaveBeenCalledWith(undefined);
});
