/*
 * Lets a person pick the colour scheme in a sheet that its holder opens through `ref`. The store
 * gives the scheme to mark at first and takes the new one.
 */
import { useTranslation } from 'react-i18next';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type ColorScheme, userSetColorScheme } from '@/store/userSlice';
import { ChoiceSheet, type ChoiceSheetRef } from './ChoiceSheet';
import { ThemeSelector } from './ThemeSelector';

export function ChangeThemeBottomSheet({ ref }: { ref: ChoiceSheetRef }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const colorScheme = useAppSelector(({ user }) => user.colorScheme);

  // The scheme is stored before the sheet starts to close.
  const choose = (theme: ColorScheme) => {
    dispatch(userSetColorScheme(theme));
    ref.current?.dismiss();
  };

  return (
    <ChoiceSheet ref={ref} name="changeThemeBottomSheet" title={t('change_theme')}>
      <ThemeSelector initialTheme={colorScheme} onSelect={choose} />
    </ChoiceSheet>
  );
}
