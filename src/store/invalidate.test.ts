/*
 * Runs the real store against a mocked `fetch` whose reply repeats the language parameter of its
 * request, so the cached title shows which request it came from.
 */
import { appApi } from '@/api/endpoints/app';
import { invalidateAppInit } from './invalidate';
import { store } from './store';
import { userSetLanguage } from './userSlice';

test('a language chosen while the start-up record is under way still gets that record in it', async () => {
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  const request = jest.spyOn(globalThis, 'fetch').mockImplementation(async (sent) => {
    const language = new URL((sent as Request).url).searchParams.get('lc');
    await wait(10);
    return new Response(JSON.stringify({ categories: { 0: [{ id: 1, title: `Cars, ${language}` }] } }));
  });
  // The subscription keeps the cache entry in use; without a subscriber, invalidating the tag
  // would drop the entry instead of loading it again.
  const subscription = store.dispatch(appApi.endpoints.getAppInit.initiate({}));
  // 5 ms is less than the 10 of the reply, so the language changes mid-request.
  await wait(5);
  store.dispatch(userSetLanguage('ru'));
  invalidateAppInit();
  await wait(100);
  const { data } = appApi.endpoints.getAppInit.select({})(store.getState());
  expect(data?.categories?.[0][0].title).toBe('Cars, 1');
  expect(request).toHaveBeenCalledTimes(2);
  subscription.unsubscribe();
});
