/*
 * Checks the subtitle and the form values that describeSearch makes from a saved search's
 * parameters.
 */
import type { Call } from './call';
import { describeSearch } from './describeSearch';

/**
 * Taking the first text makes every label in the subtitle English.
 */
const call = { query: {}, say: (texts) => [texts].flat()[0] } as Pick<Call, 'query' | 'say'> as Call;

test('a saved search comes back as it was made: several ids as a list, what was typed as it stands', () => {
  const { subtitle, params } = describeSearch(call, { c: '12', q: '1,2', color: '1,4', price1: '150,000' });
  expect(params).toEqual({ c: ['Cars', 12], q: '1,2', color: [1, 4], price1: '150,000' });
  expect(subtitle).toBe('Cars, White, Blue, ≥ 150,000 ֏');
});
