import type { SavedListChoice, SavedListPage } from '@/api/endpoints/savedItems';
import type { Saved } from '@/api/endpoints/SavedRows';
import type { KeyedList } from '@/common/buildDataForItems';
import { getDataMap } from '@/common/getDataMap';
import type { OptionValue } from '@/ui/sheets/sheetRefs';

/** The chosen filter and order; 0 means that nothing is chosen. */
export type Choice = { filter: OptionValue; order: OptionValue };

export const noChoice: Choice = { filter: 0, order: 0 };

export const isChosen = (value: OptionValue) => value !== 0;

/** The parameters of a request. A value that people have just set back to 0 is sent, too. */
export function getQuery({ filter, order }: Choice, filterName: 'category' | 'user_type', chosen?: keyof Choice) {
  const saysFilter = isChosen(filter) || chosen === 'filter' || (chosen === 'order' && filterName === 'category');
  const saysOrder = isChosen(order) || chosen === 'order';
  return { ...(saysFilter && { [filterName]: filter }), ...(saysOrder && { order }) };
}

/** The saved ads, sellers or searches in the store; hearts change them. */
export type StoredItems<Row> = { ids: string[]; rows: Record<string, Row>; isCleared: boolean };

/** The list on the screen. Removed rows stay until the next visit, so that nothing disappears under a finger. */
export type SavedList<Row> = {
  /** False until there is something to show, or it is known that there is nothing. */
  isKnown: boolean;
  ids: string[];
  rows: Record<string, Row>;
  /** The filter and order that the rows were loaded with. */
  choice: Choice;
  filter?: SavedListChoice;
  order?: SavedListChoice;
};

export const showStoredItems = <Row>({ ids, rows }: StoredItems<Row>): SavedList<Row> => ({
  isKnown: ids.length > 0,
  ids,
  rows,
  choice: noChoice,
});

export const takePage = <Row extends Saved>(
  { list = [], filters, order }: SavedListPage<Row>,
  choice: Choice,
): SavedList<Row> => ({
  isKnown: true,
  ids: [...new Set(list.map(({ id }) => String(id)))],
  rows: Object.fromEntries(list.map((row) => [row.id, row])),
  choice,
  filter: filters?.[0],
  order,
});

/** What the store holds after a reply. A filtered reply is only a part of what is saved, so it removes nothing. */
export const withPage = <Row extends Saved>(
  { ids, rows, choice }: SavedList<Row>,
  stored: StoredItems<Row>,
): KeyedList<Row> =>
  isChosen(choice.filter)
    ? { ids: [...new Set([...stored.ids, ...ids])], items: { ...stored.rows, ...rows } }
    : { ids, items: rows };

/** Whether the store has saved things that the list lacks. */
export const lacksSaved = <Row>({ ids }: SavedList<Row>, stored: StoredItems<Row>) =>
  stored.ids.some((id) => !ids.includes(id));

/**
 * Takes over the notes in the store, which may come from other devices. A row that was removed and saved again has no
 * note there, and keeps the one on the screen.
 */
const takeNotes = <Row extends Saved>(list: SavedList<Row>, stored: StoredItems<Row>): SavedList<Row> => ({
  ...list,
  rows: Object.fromEntries(
    Object.entries(list.rows).map(([id, row]) => {
      const note = stored.rows[id]?.user_note ?? row.user_note;
      return [id, note === row.user_note ? row : { ...row, user_note: note }];
    }),
  ),
});

/** Updates the list after a change in the store: new rows come on top; only "clear all" removes rows. */
export function followStoredItems<Row extends Saved>(
  list: SavedList<Row>,
  stored: StoredItems<Row>,
  isFiltered: boolean,
): SavedList<Row> {
  if (!stored.ids.length) return stored.isCleared ? { ...list, isKnown: true, ids: [], rows: {} } : list;
  const noted = takeNotes(list, stored);
  if (isFiltered || !lacksSaved(list, stored)) return noted;
  const added = stored.ids.filter((id) => !list.ids.includes(id));
  return { ...noted, isKnown: true, ids: [...added, ...list.ids], rows: { ...stored.rows, ...noted.rows } };
}

/** Updates the rows after people have opened one, which has no new ads any more. */
export const refreshRows = <Row>(list: SavedList<Row>, { rows }: StoredItems<Row>): SavedList<Row> => ({
  ...list,
  rows: Object.fromEntries(Object.entries(list.rows).map(([id, row]) => [id, rows[id] ?? row])),
});

export const setNote = <Row extends Saved>(list: SavedList<Row>, id: string, note: string): SavedList<Row> =>
  id in list.rows ? { ...list, rows: { ...list.rows, [id]: { ...list.rows[id], user_note: note } } } : list;

/** The text of the filter or order button: the chosen option, otherwise the title of the options. */
export const getLabel = (offer: SavedListChoice | undefined, chosen: OptionValue) =>
  Object.entries(getDataMap(offer?.data)).find(([, value]) => value === chosen)?.[0] ?? offer?.title;
