/*
 * Checks that the dates in a new marketplace are believable. Both tests read one state, made when
 * the module loads, so neither may change it.
 */
import { TERM, termOf } from '../ads/adTerm';
import { lists } from '../ads/ownAds';
import { DAY, now } from '../common/time';
import { createState } from './createState';

const { ads, ownAds, accounts, conversations } = createState();
const onSale = [...ads.values()];

test('a new marketplace has recent ads, and the accounts for signing in have ads in every part of their term', () => {
  const newest = Math.max(...onSale.map(({ created }) => created));
  expect(now() - newest).toBeLessThan(DAY / 4);
  for (const { id, password } of accounts.values()) {
    const own = onSale.filter(({ sellerId }) => sellerId === id);
    // The share of the term that is left, in quarters: 60% left gives 2. An expired ad gives a
    // negative number, which fails the comparison below.
    const quarters = new Set(own.map((ad) => Math.floor(((termOf(ad).ends - now()) / TERM) * 4)));
    if (password) expect([...quarters].sort()).toEqual([0, 1, 2, 3]);
  }
});

test('price changes and messages are later than their ad, and not in the future', () => {
  // The last time is compared with the present, and equal times pass.
  const isInOrder = (times: number[]) => times.every((time, i) => time <= (times[i + 1] ?? now()));
  const wrong = [...onSale, ...ownAds.values()].filter((ad) => {
    const isOffSale = 'list' in ad && ad.list === lists.inactive;
    const histories = [
      ad.prices,
      ...conversations.filter(({ adId }) => adId === ad.id).map(({ messages }) => messages),
    ].map((events) => [ad.created, ...events.map(({ time }) => time)]);
    // An ended term is accepted only for an own ad in the inactive list.
    return !histories.every(isInOrder) || (termOf(ad).isExpired && !isOffSale);
  });
  expect(wrong.map(({ id }) => id)).toEqual([]);
});
