/*
 * Fetches the settings menu and turns the server's list into cards: a support card for the key
 * `support`, and an `AccountSection` for the others. A row starts with the server's title and an
 * `onPress` that goes to `useOpenSettingsRow`; `specialRows` can then replace parts of it. The
 * language and theme rows open sheets that are mounted below the cards. A choice there changes
 * `user` in the store, which makes the effect fetch the menu again.
 */
import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useLazyGetSettingsMenuQuery } from '@/api/endpoints/user';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import { RequestContent } from '@/frames/RequestContent';
import { languages } from '@/i18n/languages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetSearchHistory } from '@/store/searchSlice';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { actionConfirmationBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { AccountRowIcon } from '../menu/AccountRowIcon';
import type { AccountScreenRowProps } from '../menu/AccountScreenRow';
import { AccountSection } from '../menu/AccountSection';
import { ChangeLanguageBottomSheet } from './ChangeLanguageBottomSheet';
import { ChangeThemeBottomSheet } from './ChangeThemeBottomSheet';
import { SettingsContactSupport } from './SettingsContactSupport';
import { SettingsFooter } from './SettingsFooter';
import { useOpenSettingsRow } from './useOpenSettingsRow';

/**
 * Indexed by `user.colorScheme`, so the order has to match the ids in `ThemeSelector`: 0 is auto,
 * 1 light and 2 dark.
 */
const themeNames = ['auto_theme', 'light_theme', 'dark_theme'] as const;

/** The settings menu as the server describes it. The parent provides the scroll view. */
export default function SettingsItems() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const pastSearches = useAppSelector(({ search }) => search.searchHistory.length);
  const [getMenu, menu] = useLazyGetSettingsMenuQuery();
  const openRow = useOpenSettingsRow();
  const languageSheet = useRef<KBottomSheetHandle>(null);
  const themeSheet = useRef<KBottomSheetHandle>(null);
  const language = languages.find(({ code }) => code === getLanguageIndex(user.language));

  // Another language, theme or person can change any part of the menu.
  useEffect(() => {
    // Without focus, a change of `user` fetches nothing; the return to the screen does, since
    // `isFocused` is a dependency, too.
    if (isFocused) getMenu({});
  }, [isFocused, user, getMenu]);

  // Only on the settings screen: the account tab shows this menu, too, when signed out, under its own title.
  const screenTitle = useRoute().name === 'SettingsScreen' ? menu.data?.screen_title : undefined;
  // Until the menu has arrived, and if it has no title, the navigator's own title stays.
  useEffect(() => {
    if (screenTitle) navigation.setOptions({ title: screenTitle });
  }, [navigation, screenTitle]);

  // Reached only from the `clearSearch` row, which is disabled while there are no past searches.
  const askToClearSearches = () =>
    actionConfirmationBottomSheetRef.current?.open({
      description: t('clear_search_history_confirm'),
      buttonText: t('delete'),
      buttonType: 'error',
      onConfirm: () => dispatch(resetSearchHistory()),
    });

  /** Rows that do more than open a screen, by key. */
  const specialRows: Partial<Record<string, (title?: string) => AccountScreenRowProps>> = {
    // No language may match the stored one, and then the row has no caption.
    language: () => ({
      image: <AccountRowIcon icon={language?.code} />,
      caption: language?.name,
      onPress: () => languageSheet.current?.present(),
    }),
    // A stored scheme outside 0 to 2 is shown as auto.
    theme: () => ({
      image: <AccountRowIcon icon="themeColor" />,
      caption: t(themeNames[user.colorScheme] ?? 'auto_theme'),
      onPress: () => themeSheet.current?.present(),
    }),
    // With three past searches, a title "Clear" becomes "Clear (3)". With none, it stays as it is,
    // and both the icon and the row are disabled.
    clearSearch: (title) => ({
      image: <AccountRowIcon icon="clearSearch" isDisabled={!pastSearches} />,
      title: pastSearches ? `${title} (${pastSearches})` : title,
      showChevron: false,
      isDisabled: !pastSearches,
      onPress: askToClearSearches,
    }),
  };

  // The menu is fetched by hand, so a retry gets the same trigger as the effect.
  return (
    <RequestContent request={{ ...menu, refetch: () => getMenu({}) }} keepsContent={false}>
      {({ list }) => (
        <View>
          <View style={styles.cards}>
            {list?.map(({ key, label, description, actionTitle, options }) =>
              key === 'support' ? (
                <SettingsContactSupport key={key} label={label} caption={description} action={actionTitle} />
              ) : (
                <AccountSection
                  key={key}
                  title={key !== 'settings' && label}
                  titleType="display-lg"
                  hideDivider
                  style={key === 'settings' && styles.settingsCard}
                  rows={options?.map((row) => ({
                    key: row.key,
                    image: <AccountRowIcon icon={row.key} />,
                    title: row.title,
                    // The spread after this line has the last word: rows in `specialRows` bring
                    // their own `onPress` and never reach `openRow`, which has no case for them.
                    onPress: () => openRow(row),
                    ...specialRows[row.key]?.(row.title),
                  }))}
                />
              ),
            )}
          </View>
          <SettingsFooter />
          <ChangeThemeBottomSheet ref={themeSheet} />
          <ChangeLanguageBottomSheet ref={languageSheet} />
        </View>
      )}
    </RequestContent>
  );
}

/**
 * The `settings` card has no title, so it drops the top padding and moves up by 10, which halves
 * the gap to a card above it.
 */
const styles = StyleSheet.create({
  cards: { gap: 20, paddingHorizontal: 16 },
  settingsCard: { paddingTop: 0, marginTop: -10 },
});
