/*
 * Shows the search field with its logo and, on request, the heart. The text lives in the store:
 * typing dispatches `setTypedText`, and the field shows what `getFieldText` makes of the search
 * state. Submitting saves the search to the history and starts it. When the screen loses the
 * navigation focus, the field is left and the store's typing flags are cleared.
 */
import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, View } from 'react-native';
import type { Navigation } from '@/routing/openRoute';
import { startSearch } from '@/routing/startSearch';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getFieldText, saveSearch, setSearchActive, setShowSearchContent, setTypedText } from '@/store/searchSlice';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { SavedSearchHeart } from './SavedSearchHeart';
import { SearchLogo } from './SearchLogo';

export type SearchBarProps = {
  /**
   * Created by the parent, which also hands it to the suggestions so that they can focus the
   * field.
   */
  ref: RefObject<TextInput | null>;
  onSearchFocus: () => void;
  /** Shows the heart that saves the current search. */
  enableFavoriteButton?: boolean;
};

/** The field that starts a search over all categories. */
export function SearchBar({ ref, onSearchFocus, enableFavoriteButton }: SearchBarProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const dispatch = useAppDispatch();
  const navigation = useNavigation<Navigation & NavigationProp<ParamListBase>>();
  const { name } = useRoute();
  const current = useAppSelector(({ search }) => search);
  const { searchActive, savedSearch } = current;
  // An empty `savedSearch`, as set while a new search is loading, becomes undefined here. As '' it
  // would end up as bare text in a `View`, which React Native doesn't allow.
  const heartSearch = (enableFavoriteButton && !searchActive && savedSearch) || undefined;
  const hasLogo = !searchActive && name !== 'ItemsListScreen';

  // Clears the flags directly, without waiting for the timer of `useTyping`. They are in the store
  // and outlast the visit, so the suggestions would otherwise still be open on return.
  const leave = useEffectEvent(() => {
    ref.current?.blur();
    dispatch(setShowSearchContent(false));
    dispatch(setSearchActive(false));
  });
  // `addListener` returns the function that removes the listener, and the effect passes it on as
  // its cleanup.
  useEffect(() => navigation.addListener('blur', () => leave()), [navigation]);

  const submit = (text: string) => {
    if (!text) return;
    // Typed text searches all categories, written as '-1': 'bike' becomes { q: 'bike', c: '-1' }.
    const search = { q: text, c: '-1' };
    dispatch(saveSearch(search));
    startSearch(navigation, search);
  };

  return (
    <View style={styles.bar}>
      <TextInput
        ref={ref}
        accessibilityLabel={t('search')}
        value={getFieldText(current) ?? ''}
        onChangeText={(text) => dispatch(setTypedText(text))}
        onFocus={onSearchFocus}
        onSubmitEditing={({ nativeEvent }) => submit(nativeEvent.text)}
        placeholder={`${t('search')}...`}
        placeholderTextColor={styles.placeholder.color}
        returnKeyType="search"
        underlineColorAndroid="transparent"
        style={[styles.field, hasLogo && styles.besideLogo, heartSearch && styles.besideHeart]}
      />
      {hasLogo && (
        <View style={styles.logo}>
          <SearchLogo />
        </View>
      )}
      {heartSearch && <SavedSearchHeart savedSearch={heartSearch} />}
    </View>
  );
}

/**
 * `besideLogo` and `besideHeart` come after `field` in the style list, so their paddings win.
 * `placeholder` isn't put on a view; its colour is read for `placeholderTextColor`. The logo lies
 * over the field and lets touches through to it.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    bar: { flex: 1 },
    field: {
      height: 44,
      paddingLeft: 16,
      paddingRight: 12,
      paddingVertical: 0,
      borderRadius: 12,
      fontSize: 16,
      fontFamily: 'Kelvo-Regular',
      color: colors.text100,
      backgroundColor: colors.controlDefault,
      // No focus ring: the suggestions below the field already show that it has the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    besideLogo: { paddingLeft: 44 },
    besideHeart: { paddingRight: 40 },
    placeholder: { color: colors.text300 },
    logo: { position: 'absolute', left: 16, top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
  });
