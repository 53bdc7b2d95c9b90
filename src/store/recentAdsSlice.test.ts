/*
 * Feeds views of ads to the reducer one by one and checks the order and limit of its lists.
 */
import reducer, { addRecentAd, type RecentAdsState } from './recentAdsSlice';

const viewed = (...ads: [id: number, category?: number | string][]) =>
  ads.reduce<RecentAdsState | undefined>(
    (state, [id, category_id]) => reducer(state, addRecentAd({ id, item: { id, category_id } })),
    undefined,
  );

test('an ad seen again moves to the front; each category is kept once, unless it is text', () => {
  expect(viewed([1, 20], [2, 30], [3, '40'], [1, 20])).toMatchObject({ adIds: [1, 3, 2], categoryIds: [30, 20] });
});

test('300 viewed ads are kept', () => {
  // The ids run from 0 to 300, so 300 comes first and 0 has dropped off.
  const adIds = viewed(...Array.from({ length: 301 }, (_, id): [number] => [id]))?.adIds;
  expect([adIds?.length, adIds?.[0], adIds?.at(-1)]).toEqual([300, 300, 1]);
});
