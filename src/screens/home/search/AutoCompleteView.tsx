/*
 * Draws the panel that belongs to the search field, as long as `searchActive` is set in the store.
 * An empty field shows the search history if there is one; otherwise the suggestions for the text
 * are listed. A press on either kind of row ends in `searchFromAutocomplete`, which closes the
 * panel and then starts a search or opens a seller. The field's ref comes from the parent, so that
 * the focus can be put back there.
 */
import { useNavigation } from '@react-navigation/native';
import { type RefObject, useDeferredValue, useEffect } from 'react';
import { Keyboard, Platform, ScrollView, StyleSheet, type TextInput, View, type ViewProps } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { SearchEntry } from '@/api/endpoints/SearchEntry';
import { layoutAnimate } from '@/common/layoutAnimate';
import { ContainerElement } from '@/frames/ContainerElement';
import { keepFocus } from '@/platform/keepFocus';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getFieldText, resetSearchHistoryItem, saveSearch, setSearchActive } from '@/store/searchSlice';
import { getSuggestedSearch, SUGGESTION } from './getSuggestedSearch';
import { HistoryRow } from './HistoryRow';
import { SuggestionRow } from './SuggestionRow';
import { useSuggestions } from './useSuggestions';

type AutoCompleteViewProps = ViewProps & { field: RefObject<TextInput | null> };

/** Shown while people use the search field: earlier searches, or the server's suggestions. */
export function AutoCompleteView({ field, ...place }: AutoCompleteViewProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<Navigation>();
  const { data } = useGetAppInitQuery({});
  const { searchActive, searchHistory } = useAppSelector(({ search }) => search);
  const text = useAppSelector(({ search }) => getFieldText(search));
  // May be drawn a moment later, so that typing stays fast.
  const suggestions = useDeferredValue(useSuggestions(text ?? '', searchActive));

  useEffect(() => layoutAnimate(), []);

  // Has to stay below the hooks, which React needs in the same order on each render.
  if (!searchActive) return null;

  const searchFromAutocomplete = (entry: SearchEntry) => {
    Keyboard.dismiss();
    const { type, id = '', label = '', norec } = entry;
    const suggested = getSuggestedSearch(entry, data?.categories);
    // Entries marked `norec` are used but not added to the history.
    if (!norec) dispatch(saveSearch(entry));
    dispatch(setSearchActive(false));
    // Sellers give no search: { type: 2, id: 7, label: 'Ani' } opens the user screen with id 7 and
    // the name 'Ani'. A title gives neither, so it would just close the panel.
    if (suggested) startSearch(navigation, suggested.search, { text: suggested.text });
    else if (type === SUGGESTION.USER) openRoute(navigation, 'UserInfoScreen', { id, user: { id, name: label } });
  };

  const remove = (position: number) => {
    // The removed row may have the focus (reached by Tab), which would be lost with it.
    field.current?.focus();
    // The position counts in the store's own list. It fits because the rows are drawn from
    // `searchHistory` unsorted and unfiltered; keep it so, or another entry is deleted.
    dispatch(resetSearchHistoryItem(position));
  };

  // Compares with '' on purpose of meaning: if `getFieldText` gives undefined, the suggestions are
  // shown, not the history.
  const isHistory = text === '' && searchHistory.length > 0;

  // With `keyboardShouldPersistTaps="handled"`, the first tap presses a row even while the
  // keyboard is open, instead of just closing it. History rows have their content as key, so the
  // others keep their identity when one is removed.
  return (
    <ContainerElement {...place} borderTop borderBottom>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={Platform.OS === 'ios' ? 20 : 0}
        style={styles.fill}
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
          <View {...keepFocus}>
            {isHistory
              ? searchHistory.map((entry, position) => (
                  <HistoryRow
                    key={JSON.stringify(entry)}
                    entry={entry}
                    onPress={() => searchFromAutocomplete(entry)}
                    onDelete={() => remove(position)}
                  />
                ))
              : suggestions.map((entry, position) => (
                  <SuggestionRow key={position} entry={entry} onPress={() => searchFromAutocomplete(entry)} />
                ))}
          </View>
        </ScrollView>
      </KeyboardAvoidingView>
    </ContainerElement>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingBottom: 200 },
});
