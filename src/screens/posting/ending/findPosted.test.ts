/*
 * Checks `findPosted` against the user's ads in the test market, by the copy's id and by the
 * replaced ad with its category. Each test starts with a user token in the store, and the API
 * state is reset afterwards so that no cached list reaches the next test.
 */
import { startTestApp } from '../../../../test/startTestApp';
import { api } from '@/api/api';
import { store } from '@/store/store';
import { setUserData } from '@/store/userSlice';
import { findPosted } from './findPosted';

const { market } = startTestApp();

beforeEach(() => {
  store.dispatch(setUserData({ userToken: 't' }));
});
afterEach(() => {
  store.dispatch(api.util.resetApiState());
});

const isOwn = ({ sellerId }: { sellerId: number }) => sellerId === 1;
const isFound = async (dp: number, moved?: { pp: number; categoryId: number }) => {
  // Ids become strings, and a missing one stays undefined, so a call without `moved` can match by
  // `dp` alone.
  const [pp, categoryId] = [moved?.pp, moved?.categoryId].map((id) => id && String(id)) as string[];
  return (await findPosted([{ formId: 1, dp: String(dp), pp, categoryId }])).data;
};

test('a posted copy is found among the user’s ads by its id, on any page of the list', async () => {
  const { ads, ownAds } = market.state();
  const active = [...ads.values()].filter((ad) => isOwn(ad) && !ad.status).sort((a, b) => a.created - b.created);
  expect(active.length).toBeGreaterThan(20);
  expect(await isFound(active[0].id)).toBe(true);
  const found = [];
  for (const { id, list } of [...ownAds.values()].filter(isOwn)) found.push([list, await isFound(id)]);
  // `findPosted` doesn't search list 1. If several ads share a list, `Object.fromEntries` keeps
  // the last result.
  expect(Object.fromEntries(found)).toEqual({ 1: false, 2: true, 3: true, 4: true });
});

test('an ad that only changed its category keeps its id, and is found by the new category', async () => {
  const [{ id: pp, categoryId }] = [...market.state().ads.values()].filter(isOwn);
  // Copy id 1 finds nothing here, so the second search can succeed only by `pp` and category.
  expect(await isFound(1, { pp, categoryId: categoryId + 1 })).toBe(false);
  expect(await isFound(1, { pp, categoryId })).toBe(true);
});
