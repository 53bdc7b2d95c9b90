/*
 * Puts `useReloadOnReturn` around a real query and plays through returns to the app while the test
 * server answers, drops or delays requests. The hook's result is turned into a stage at each
 * render, and the tests compare the list of stages as well as the number of requests sent.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createGate } from '../../test/createGate';
import { startTestApp } from '../../test/startTestApp';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { getRequestStage } from './requestStage';
import { useReloadOnReturn } from './useReloadOnReturn';

/**
 * The prefix "mock" is required: Jest hoists the mock above this line and refuses other outer
 * variables in its factory. As the value is looked up only when the hook is called, it is set by
 * then.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));

const { market, store } = startTestApp();
const method = 'App/init';
const comeBack = () => act(async () => document.dispatchEvent(new Event('visibilitychange')));

/** Opens a page that shows errors in place of its content; with `isForAll`, it also reloads behind other screens. */
const open = (isForAll = false) => {
  const stages: string[] = [];
  const { result, rerender } = renderHook(
    () => {
      const request = useReloadOnReturn(useGetAppInitQuery({}), { isForAll });
      const stage = getRequestStage(request, false);
      const name = typeof stage === 'string' ? stage : 'content';
      // Equal stages in a row count once, so the list shows what people would see change, however
      // many renders there are.
      if (stages.at(-1) !== name) stages.push(name);
      return request;
    },
    { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> },
  );
  let lastId: string | undefined;
  /** The store reports the start of a request a frame late, so this also waits for a new request id. */
  const settle = async (requests: number) => {
    // All three have to hold at once: the count alone is reached while a request is still running,
    // and `isFetching` alone is still false just before its start is reported.
    await waitFor(() => {
      expect(market.requests(method)).toHaveLength(requests);
      expect(result.current.requestId).not.toBe(lastId);
      expect(result.current.isFetching).toBe(false);
    });
    lastId = result.current.requestId;
  };
  return { stages, result, rerender, settle };
};

test('a failed reload on a return changes nothing, also at a second return; one after "Try again" shows the error', async () => {
  const { stages, result, settle } = open();
  await settle(1);
  // Keeps the first reload open until the second return has passed; a request under way stops that
  // return from sending another, so two requests are the total.
  const connection = createGate();
  market.plan({ method, drop: true, until: connection.opened });
  await comeBack();
  await waitFor(() => expect(result.current.isFetching).toBe(true));
  await comeBack();
  connection.open();
  await settle(2);
  await comeBack();
  await settle(3);
  // Two reloads have failed by now, yet neither "loading" nor "failed" was added: the quiet
  // requests kept the earlier error, which was none.
  expect(stages).toEqual(['loading', 'content']);

  // A plain `refetch` isn't quiet, so its failure shows. The next return takes over that error as
  // the earlier state, which is why a quiet failure doesn't bring the content back.
  await act(async () => void result.current.refetch());
  await settle(4);
  expect(stages.at(-1)).toBe('failed');
  await comeBack();
  await settle(5);
  expect(stages.at(-1)).toBe('failed');
});

test('a page without data only reloads by "Try again"', async () => {
  market.plan({ method, times: 1, drop: true });
  const { stages, result, settle } = open();
  await settle(1);
  // Nothing has ever loaded, so this return sends no request and the total stays at 1 until the
  // `refetch` below.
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

// The first page is out of focus after the rerender, so its return leaves the total at 1; the
// second page finds the answer in the shared store. At the last return only the page with
// `isForAll` sends a request, which makes 2.
test('a page behind another one doesn’t reload, unless it has `isForAll`', async () => {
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
