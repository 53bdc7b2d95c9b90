/*
 * Checks how the list on the screen and the saved items in the store are merged, in both
 * directions. One helper builds ids and rows from the same objects, so the two can't disagree.
 */
import { followStoredItems, noChoice, type StoredItems, withPage } from './savedList';

type Row = { id: string; user_note?: string | null };

const byId = (...rows: Row[]) => ({
  ids: rows.map(({ id }) => id),
  rows: Object.fromEntries(rows.map((row) => [row.id, row])),
});

test('notes from another phone show, also with new ads from there; a row that was saved again keeps its note', () => {
  const list = {
    isKnown: true,
    choice: noChoice,
    ...byId({ id: 'a', user_note: 'Mine' }, { id: 'b', user_note: 'Mine' }),
  };
  const stored: StoredItems<Row> = {
    isCleared: false,
    ...byId({ id: 'new' }, { id: 'a', user_note: 'Theirs' }, { id: 'b', user_note: null }),
  };
  const notes = (isFiltered: boolean) => {
    const { ids, rows } = followStoredItems(list, stored, isFiltered);
    return ids.map((id) => rows[id].user_note);
  };
  // The null note of `b` counts as missing, so the one on the screen stays; `new` is left out
  // while a filter is on.
  expect(notes(true)).toEqual(['Theirs', 'Mine']);
  expect(notes(false)).toEqual([undefined, 'Theirs', 'Mine']);
});

test('a filtered reply removes nothing that is saved, an unfiltered one does', () => {
  const stored: StoredItems<Row> = { isCleared: false, ...byId({ id: 'flat' }, { id: 'car' }) };
  const page = (filter: number) => ({
    isKnown: true,
    choice: { ...noChoice, filter },
    ...byId({ id: 'car', user_note: 'Red' }),
  });
  const car = { id: 'car', user_note: 'Red' };
  // With filter 12, `flat` survives a reply that lacks it; with 0, the reply replaces everything.
  expect(withPage(page(12), stored)).toEqual({ ids: ['flat', 'car'], items: { flat: { id: 'flat' }, car } });
  expect(withPage(page(0), stored)).toEqual({ ids: ['car'], items: { car } });
});
