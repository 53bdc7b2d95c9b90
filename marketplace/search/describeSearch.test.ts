/*
 * Checks that a saved search can be described and opened again, and that equal searches written
 * differently share an id.
 */
import type { Call } from '../common/call';
import { describeSearch, getSearchId } from './describeSearch';

/**
 * A minimal call: `say` takes the first text, which is the English one, and returns a plain string
 * as it is.
 */
const call = { query: {}, say: (texts) => [texts].flat()[0] } as Pick<Call, 'query' | 'say'> as Call;

test('a saved search is returned with several ids as a list, and typed texts unchanged', () => {
  const { subtitle, params } = describeSearch(call, { c: '12', q: '1,2', color: '1,4', price1: '150,000' });
  expect(params).toEqual({ c: ['Cars', 12], q: '1,2', color: [1, 4], price1: '150,000' });
  expect(subtitle).toBe('Cars, White, Blue, ≥\u00a0150,000\u00a0֏');
});

test('a search has the same id however its amounts are written, with or without empty and invalid filters', () =>
  expect(
    getSearchId({ c: '12', color: '4,1', price1: '5 mln', price2: '5,000,000 ֏', photo: '0', crc: '0', q: '' }),
  ).toBe(getSearchId({ price2: '5000000', color: '1,4', c: '12' })));
