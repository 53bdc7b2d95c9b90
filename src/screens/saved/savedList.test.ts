import { followStoredItems, type StoredItems, noChoice } from './savedList';

type Row = { id: string; user_note?: string | null };

const byId = (...rows: Row[]) => ({
  ids: rows.map(({ id }) => id),
  rows: Object.fromEntries(rows.map((row) => [row.id, row])),
});

test('notes come from the other phone, also beside what it has saved; what was saved again keeps its own', () => {
  const list = {
    isKnown: true,
    choice: noChoice,
    ...byId({ id: 'a', user_note: 'Mine' }, { id: 'b', user_note: 'Mine' }),
  };
  const held: StoredItems<Row> = {
    isCleared: false,
    ...byId({ id: 'new' }, { id: 'a', user_note: 'Theirs' }, { id: 'b', user_note: null }),
  };
  const notes = (isFiltered: boolean) => {
    const { ids, rows } = followStoredItems(list, held, isFiltered);
    return ids.map((id) => rows[id].user_note);
  };
  expect(notes(true)).toEqual(['Theirs', 'Mine']);
  expect(notes(false)).toEqual([undefined, 'Theirs', 'Mine']);
});
