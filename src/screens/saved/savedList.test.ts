import { followStoredItems, type StoredItems, noChoice } from './savedList';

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
  expect(notes(true)).toEqual(['Theirs', 'Mine']);
  expect(notes(false)).toEqual([undefined, 'Theirs', 'Mine']);
});
