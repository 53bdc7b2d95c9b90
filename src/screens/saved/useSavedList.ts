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
import { store } from '@/store/store';
import { withoutVeil } from '@/store/withLoadingVeil';
import { inputMessageBottomSheetRef, optionsBottomSheetRef, type OptionValue } from '@/ui/sheets/sheetRefs';
import {
  type Choice,
  followStoredItems,
  getLabel,
  getQuery,
  type StoredItems,
  isChosen,
  lacksSaved,
  noChoice,
  refreshRows,
  type SavedList,
  setNote,
  showStoredItems,
  takePage,
  withPage,
} from './savedList';

type Answer<Reply> = PromiseLike<{ data?: Reply; error?: unknown }>;

/** The settings of a saved list: of ads, sellers or searches. */
export type SavedListOptions<Row extends Saved> = {
  getStoredItems: (savedItems: SavedItemsState) => StoredItems<Row>;
  storeItems: (page: KeyedList<Row>) => UnknownAction;
  /** The server's name for the filter. */
  filterName: 'category' | 'user_type';
  ask: (query: Record<string, OptionValue>) => Answer<SavedListPage<Row>>;
  storeNote: (note: { id: Row['id']; user_note: string }) => UnknownAction;
  sendNote: (note: { id: Row['id']; note: string }) => Answer<ServerReply>;
  /** Whether rows show a number of new ads, which disappears when people open one. */
  showsNews?: boolean;
};

/** The saved ads, sellers or searches: loaded at each visit, and updated when people press hearts elsewhere. */
export function useSavedList<Row extends Saved>(options: SavedListOptions<Row>) {
  const { getStoredItems, storeItems, filterName, ask, storeNote, sendNote, showsNews } = options;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const stored = getStoredItems(useAppSelector(({ savedItems }) => savedItems));
  const language = useAppSelector(({ user }) => getLanguageIndex(user.language));
  const [list, setList] = useState(() => showStoredItems(stored));
  const shown = useRef(list);
  /** The choice of the running request. */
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
      dispatch(storeItems(withPage(shown.current, getStoredItems(store.getState().savedItems))));
    } else if (byHand) {
      withoutVeil(async () => ({ error: failure ?? true }));
    }
  };

  useEffect(() => {
    // Makes the next visit reload the list: its filter options are in the old language.
    isReturning.current = false;
  }, [language]);

  useWhenFocused(() => {
    if (!isReturning.current) load(noChoice);
    else if (showsNews) keep(refreshRows(shown.current, stored));
    isReturning.current = false;
  });

  const follow = useEffectEvent(() => {
    const isFiltered = isChosen(chosen.filter);
    // If `getAppInit` brings saved rows before the first reply, they show meanwhile, without a second request.
    const isBeginning = !!asked && !shown.current.isKnown;
    if (isFocused && !isFiltered && !isBeginning && lacksSaved(shown.current, stored))
      load({ ...noChoice, order: chosen.order });
    else keep(followStoredItems(shown.current, stored, isFiltered));
  });
  useEffect(() => follow(), [stored.ids, stored.rows]);

  useEffect(
    () => () => {
      // Ignores a late reply: another person may have signed in by then.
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
    dispatch(storeNote({ id: row.id, user_note: note }));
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
    /** Whether the list is only empty because of its filter. */
    isFilteredOut: !list.ids.length && isChosen(list.choice.filter) && stored.ids.length > 0,
    isFocused,
    /** Opens the note for editing, with text that wasn't saved before, such as when a notification closed the sheet. */
    editNote: (row: Row) =>
      inputMessageBottomSheetRef.current?.open({
        value: unsavedNotes.current.get(String(row.id)) ?? row.user_note ?? '',
        handleChange: (note) => {
          if (note === undefined || note === row.user_note) unsavedNotes.current.delete(String(row.id));
          else unsavedNotes.current.set(String(row.id), note);
        },
        handleSave: (note) => saveNote(row, note),
      }),
    /** Opens a row's screen. When people return, the list isn't loaded again. */
    leaveFor: (open: () => void) => {
      isReturning.current = true;
      open();
    },
  };
}
