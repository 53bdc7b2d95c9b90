/*
 * Draws a row of buttons that set the theme and the language in the store. The selected button is
 * read back from the same user state, so KitScreen and each section show the same choice, and it
 * stays when moving between them.
 */
import { StyleSheet, View } from 'react-native';
import { languages } from '@/i18n/languages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { userSetLanguage, userSetTheme } from '@/store/userSlice';
import { KActionButton } from '@/ui/buttons/KActionButton';

const themes = [
  { theme: 1, title: 'Light' },
  { theme: 2, title: 'Dark' },
] as const;

export function KitSwitches() {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);

  // Light counts as selected for every theme value other than 2, so exactly one of the two theme
  // buttons is lit even if the stored value is neither 1 nor 2.
  return (
    <View style={styles.row}>
      {themes.map(({ theme, title }) => (
        <KActionButton
          key={theme}
          type="buble"
          title={title}
          isSelected={(user.theme === 2) === (theme === 2)}
          onPress={() => dispatch(userSetTheme(theme))}
        />
      ))}
      {languages.map(({ code, name }) => (
        <KActionButton
          key={code}
          type="buble"
          title={name}
          isSelected={user.language === code}
          onPress={() => dispatch(userSetLanguage(code))}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 16 } });
