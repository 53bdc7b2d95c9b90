import type { SavedListChoice, SavedListPage } from '@/api/endpoints/savedItems';
import type { Saved } from '@/api/endpoints/SavedRows';
import { getDataMap } from '@/common/getDataMap';
import type { OptionValue } from '@/ui/sheets/sheetRefs';

/** What the person narrowed the list to and ordered it by. A tap on the chosen option gives the empty text. */
export type Choice = { filter: OptionValue; order: OptionValue };

export const noChoice: Choice = { filter: 0, order: 0 };

export const isChosen = (value: OptionValue) => value !== 0;

/** What a request says of the choice. The server is told of the end that was just chosen also when it is back at 0. */
export function getQuery({ filter, order }: Choice, filterName: 'category' | 'user_type', chosen?: keyof Choice) {
  const saysFilter = isChosen(filter) || chosen === 'filter' || (chosen === 'order' && filterName === 'category');
  const saysOrder = isChosen(order) || chosen === 'order';
  return { ...(saysFilter && { [filterName]: filter }), ...(saysOrder && { order }) };
}

/** The saved things of one kind as the whole app knows them; hearts change them. */
export type Held<Row> = { ids: string[]; rows: Record<string, Row>; isCleared: boolean };

/** A list on show. It keeps what has been unsaved meanwhile, so that nothing vanishes under a finger. */
export type SavedList<Row> = {
  /** False until something is known to show, if only that there is nothing. */
  isKnown: boolean;
  ids: string[];
  rows: Record<string, Row>;
  /** The choice that the rows belong to. */
  choice: Choice;
  filter?: SavedListChoice;
  order?: SavedListChoice;
};

export const showHeld = <Row>({ ids, rows }: Held<Row>): SavedList<Row> => ({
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

/** Whether something has been saved that the list doesn't show. */
export const lacksSaved = <Row>({ ids }: SavedList<Row>, held: Held<Row>) => held.ids.some((id) => !ids.includes(id));

/** With the notes that another phone has written. What was just saved again has none yet. */
const takeNotes = <Row extends Saved>(list: SavedList<Row>, held: Held<Row>): SavedList<Row> => ({
  ...list,
  rows: Object.fromEntries(
    Object.entries(list.rows).map(([id, row]) => {
      const note = held.rows[id]?.user_note ?? row.user_note;
      return [id, note === row.user_note ? row : { ...row, user_note: note }];
    }),
  ),
});

/** The list after a change elsewhere: what was saved there comes on top, and only a clear-all empties it. */
export function followHeld<Row extends Saved>(
  list: SavedList<Row>,
  held: Held<Row>,
  isFiltered: boolean,
): SavedList<Row> {
  if (!held.ids.length) return held.isCleared ? { ...list, isKnown: true, ids: [], rows: {} } : list;
  const noted = takeNotes(list, held);
  if (isFiltered || !lacksSaved(list, held)) return noted;
  const added = held.ids.filter((id) => !list.ids.includes(id));
  return { ...noted, isKnown: true, ids: [...added, ...list.ids], rows: { ...held.rows, ...noted.rows } };
}

/** After a look at one of them: its news are none any more. */
export const refreshRows = <Row>(list: SavedList<Row>, { rows }: Held<Row>): SavedList<Row> => ({
  ...list,
  rows: Object.fromEntries(Object.entries(list.rows).map(([id, row]) => [id, rows[id] ?? row])),
});

export const setNote = <Row extends Saved>(list: SavedList<Row>, id: string, note: string): SavedList<Row> =>
  id in list.rows ? { ...list, rows: { ...list.rows, [id]: { ...list.rows[id], user_note: note } } } : list;

/** What stands at an end of the list's header: the chosen option, or what the choice is about. */
export const getLabel = (offer: SavedListChoice | undefined, chosen: OptionValue) =>
  Object.entries(getDataMap(offer?.data)).find(([, value]) => value === chosen)?.[0] ?? offer?.title;
