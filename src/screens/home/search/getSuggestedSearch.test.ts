/*
 * Checks which text and which search come out of a suggestion. Each row of the table holds the
 * name of the case, the entry, the expected text and the expected search.
 */
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import { getSuggestedSearch } from './getSuggestedSearch';

/**
 * Keyed by the parent's id, with 0 for the top level. Cars (12) is under Vehicles (10), so it is
 * found as ['Cars', 12, 'Vehicles'].
 */
const tree = {
  0: [{ id: 10, title: 'Vehicles' }],
  10: [{ id: 12, title: 'Cars' }],
};

test.each<[string, SearchEntry, string, object]>([
  ['a text', { value: 'bike', label: 'Bike' }, 'bike', { q: 'bike', c: '-1' }],
  ['an empty text', { value: '', label: 'bike' }, 'bike', { q: 'bike', c: '-1' }],
  ['an earlier typed search', { q: 'bike', c: '-1' }, 'bike', { q: 'bike', c: '-1' }],
  ['a text in a category', { type: 0, label: 'bike', c: 10 }, 'bike', { q: 'bike', c: ['Vehicles', 10] }],
  ['a deeper category', { type: 3, label: 'Auto', id: 12 }, 'Auto', { c: ['Cars', 12, 'Vehicles'] }],
  ['an id that is text, so not in the tree', { type: 3, label: 'Auto', id: '12' }, 'Auto', { c: ['Auto', '12'] }],
  ['a brand', { type: 4, label: 'Tavra', sub: 'Trucks', id: 99, bid: 1 }, 'Tavra', { c: ['Trucks', 99], bid: 1 }],
  ['a sub-type', { type: 5, label: 'New cars', id: 12, sid: 11 }, 'New cars', { c: ['Cars', 12, 'Vehicles'], sid: 11 }],
])('%s', (_, entry, text, search) => expect(getSuggestedSearch(entry, tree)).toEqual({ text, search }));

// Undefined tells the caller to open the seller's screen instead.
test('a seller is not a search', () =>
  expect(getSuggestedSearch({ type: 2, id: 7, label: 'Ani' }, tree)).toBeUndefined());
