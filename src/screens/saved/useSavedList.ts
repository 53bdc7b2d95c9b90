import { useIsFocused } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { SavedListChoice, SavedListPage } from '@/api/endpoints/savedItems';
import type { Saved } from '@/api/endpoints/SavedRows';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';
import type { KeyedList } from '@/common/buildDataForItems';
import { getDataMap } from '@/common/getDataMap';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import { layoutAnimate } from '@/common/layoutAnimate';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { SavedItemsState } from '@/store/savedItemsSlice';
import { withoutVeil } from '@/store/withLoadingVeil';
import { inputMessageBottomSheetRef, optionsBottomSheetRef, type OptionValue } from '@/ui/sheets/sheetRefs';
import {
  type Choice,
  followHeld,
  getLabel,
  getQuery,
  type Held,
  isChosen,
  lacksSaved,
  noChoice,
  refreshRows,
  type SavedList,
  setNote,
  showHeld,
  takePage,
} from './savedList';

type Answer<Reply> = PromiseLike<{ data?: Reply; error?: unknown }>;

/** What tells the saved lists apart. */
export type SavedListOptions<Row extends Saved> = {
  getHeld: (savedItems: SavedItemsState) => Held<Row>;
  hold: (page: KeyedList<Row>) => UnknownAction;
  /** The server's name for what the list is narrowed by. */
  filterName: 'category' | 'user_type';
  ask: (query: Record<string, OptionValue>) => Answer<SavedListPage<Row>>;
  holdNote: (note: { id: Row['id']; user_note: string }) => UnknownAction;
  sendNote: (note: { id: Row['id']; note: string }) => Answer<ServerReply>;
  /** Rows count what is new; after a look at one it is new no more. */
  showsNews?: boolean;
};

/** The saved ads, sellers or searches: asked for at each visit, and in step with the hearts of the whole app. */
export function useSavedList<Row extends Saved>(options: SavedListOptions<Row>) {
  const { getHeld, hold, filterName, ask, holdNote, sendNote, showsNews } = options;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const held = getHeld(useAppSelector(({ savedItems }) => savedItems));
  const language = useAppSelector(({ user }) => getLanguageIndex(user.language));
  const [list, setList] = useState(() => showHeld(held));
  const shown = useRef(list);
  /** Of the request under way. */
  const [asked, setAsked] = useState<Choice | undefined>(noChoice);
  const [error, setError] = useState<unknown>();
  const latest = useRef<unknown>(undefined);
  const isReturning = useRef(false);
  const unsavedNotes = useRef(new Map<string, string>());
  const chosen = asked ?? list.choice;

  const keep = (next: SavedList<Row>) => {
    shown.current = next;
    setList(next);
  };

  const load = async (choice: Choice, byHand?: keyof Choice) => {
    setAsked(choice);
    const request = ask(getQuery(choice, filterName, byHand));
    latest.current = request;
    const { data, error: failure } = await request;
    if (latest.current !== request) return;

    const isTaken = !failure && !!data?.list;
    setAsked(undefined);
    setError(isTaken ? undefined : (failure ?? true));
    if (isTaken) {
      layoutAnimate();
      keep(takePage(data, choice));
      dispatch(hold({ ids: shown.current.ids, items: shown.current.rows }));
    } else if (byHand) {
      withoutVeil(async () => ({ error: failure ?? true }));
    }
  };

  useEffect(() => {
    // What the list offers to choose from is in the language before.
    isReturning.current = false;
  }, [language]);

  useWhenFocused(() => {
    if (!isReturning.current) load(noChoice);
    else if (showsNews) keep(refreshRows(shown.current, held));
    isReturning.current = false;
  });

  const follow = useEffectEvent(() => {
    const isFiltered = isChosen(chosen.filter);
    // The start-up record may come while the first answer is awaited: its rows show until then, without another request.
    const isBeginning = !!asked && !shown.current.isKnown;
    if (isFocused && !isFiltered && !isBeginning && lacksSaved(shown.current, held))
      load({ ...noChoice, order: chosen.order });
    else keep(followHeld(shown.current, held, isFiltered));
  });
  useEffect(() => follow(), [held.ids, held.rows]);

  useEffect(
    () => () => {
      // The next person's list is another one.
      latest.current = undefined;
    },
    [],
  );

  const saveNote = async (row: Row, note: string) => {
    const id = String(row.id);
    unsavedNotes.current.set(id, note);
    layoutAnimate();
    const reply = await withoutVeil(() => sendNote({ id: row.id, note }), {
      errorOf: (answer) => refusalOf(answer, 'ok'),
    });
    if (!reply) return;
    if (unsavedNotes.current.get(id) === note) unsavedNotes.current.delete(id);
    dispatch(holdNote({ id: row.id, user_note: note }));
    keep(setNote(shown.current, id, note));
  };

  const choose = (end: keyof Choice, offer?: SavedListChoice) => () =>
    optionsBottomSheetRef.current?.open({
      title: offer?.title,
      options: getDataMap(offer?.data),
      selectedValue: chosen[end],
      instantApply: true,
      onSave: (value) => load({ ...chosen, [end]: value }, end),
    });

  return {
    /** For `RequestContent`. */
    request: {
      data: list.isKnown ? list : undefined,
      error,
      isFetching: !!asked,
      refetch: () => load(chosen),
    },
    header: {
      leftLabel: getLabel(list.filter, chosen.filter),
      onLeftPress: choose('filter', list.filter),
      rightLabel: getLabel(list.order, chosen.order),
      onRightPress: choose('order', list.order),
    },
    isFocused,
    /** What was written but not saved is there again. */
    editNote: (row: Row) =>
      inputMessageBottomSheetRef.current?.open({
        value: unsavedNotes.current.get(String(row.id)) ?? row.user_note ?? '',
        handleSave: (note) => saveNote(row, note),
      }),
    /** Opens one of the list, which then is still the same when the person comes back. */
    leaveFor: (open: () => void) => {
      isReturning.current = true;
      open();
    },
  };
}
