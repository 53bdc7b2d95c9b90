/*
 * Runs `useReadOnReturn` around a real query hook, against a test server whose replies can be
 * dropped or held back. A test signals returns to the app, waits for each request to settle, and
 * compares the stages that a page would have shown. Request counts tell whether a return has sent
 * anything.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createGate } from '../../test/createGate';
import { startTestApp } from '../../test/startTestApp';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { getRequestStage } from './requestStage';
import { useReadOnReturn } from './useReadOnReturn';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with "mock". The value is read at each render, so a change needs a rerender to take
 * effect.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));

const { market, store } = startTestApp();
const method = 'App/init';
const comeBack = () => act(async () => document.dispatchEvent(new Event('visibilitychange')));

/** Opens a page that an error replaces; with `isForAll`, it also reloads behind other screens. */
const open = (isForAll = false) => {
  const stages: string[] = [];
  const { result, rerender } = renderHook(
    () => {
      const request = useReadOnReturn(useGetAppInitQuery({}), { isForAll });
      const stage = getRequestStage(request, false);
      const name = typeof stage === 'string' ? stage : 'content';
      // Noted during render and only when it changes, so that a brief flash of "loading" or
      // "failed" would stay in the list.
      if (stages.at(-1) !== name) stages.push(name);
      return request;
    },
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  let lastId: string | undefined;
  /** The store reports the start of a request a frame late, so this also waits for a new request id. */
  const settle = async (requests: number) => {
    await waitFor(() => {
      expect(market.requests(method)).toHaveLength(requests);
      expect(result.current.requestId).not.toBe(lastId);
      expect(result.current.isFetching).toBe(false);
    });
    lastId = result.current.requestId;
  };
  return { stages, result, rerender, settle };
};

test('a failure on a return leaves the page as it was, also at a second return; one that somebody waits for does not', async () => {
  const { stages, result, settle } = open();
  await settle(1);
  // Holds the reply back, so that the second return happens while the first request is still under
  // way. That return sends nothing: the total is 2 afterwards, not 3.
  const line = createGate();
  market.plan({ method, drop: true, until: line.opened });
  await comeBack();
  await waitFor(() => expect(result.current.isFetching).toBe(true));
  await comeBack();
  line.open();
  await settle(2);
  await comeBack();
  await settle(3);
  expect(stages).toEqual(['loading', 'content']);

  // This request has an id that the hook didn't note as quiet, so its error shows. The quiet one
  // after it carries that error along, and the page stays "failed".
  await act(async () => void result.current.refetch());
  await settle(4);
  expect(stages.at(-1)).toBe('failed');
  await comeBack();
  await settle(5);
  expect(stages.at(-1)).toBe('failed');
});

test('what never came is left to "Try again"', async () => {
  market.plan({ method, times: 1, drop: true });
  const { stages, result, settle } = open();
  await settle(1);
  // Without data a return sends nothing, which is why the request below is only the second.
  await comeBack();
  const reply = createGate();
  market.plan({ method, times: 1, until: reply.opened });
  await act(async () => void result.current.refetch());
  await waitFor(() => expect(stages.at(-1)).toBe('loading'));
  reply.open();
  await settle(2);
  expect(result.current.isQuiet).toBe(false);
  expect(stages).toEqual(['loading', 'failed', 'loading', 'content']);
});

// Both pages use the same query and share its answer, so opening the second sends no request. A
// total of 1 then proves that the return before it sent none. The focus flag stays false after
// this test.
test('a page behind another one waits for its next visit, unless it reads for all', async () => {
  const behind = open();
  await behind.settle(1);
  mockIsFocused = false;
  behind.rerender();
  await comeBack();
  const { settle } = open(true);
  await settle(1);
  await comeBack();
  await settle(2);
});
