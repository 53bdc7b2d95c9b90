/*
 * Lets a person pick the app's language in a sheet that its holder opens through `ref`. The marked
 * tile follows the language in the store, and a choice goes to `useChangeLanguage`.
 */
import { useTranslation } from 'react-i18next';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import type { Language } from '@/i18n/languages';
import { useAppSelector } from '@/store/hooks';
import { ChoiceSheet, type ChoiceSheetRef } from './ChoiceSheet';
import { LanguageSelector } from './LanguageSelector';
import { useChangeLanguage } from './useChangeLanguage';

export function ChangeLanguageBottomSheet({ ref }: { ref: ChoiceSheetRef }) {
  const { t } = useTranslation();
  const changeLanguage = useChangeLanguage();
  const language = useAppSelector(({ user }) => getLanguageIndex(user.language));

  // The hook's function returns nothing to wait for, so the sheet closes at once.
  const choose = (code: Language) => {
    changeLanguage(code);
    ref.current?.dismiss();
  };

  return (
    <ChoiceSheet ref={ref} name="changeLanguageBottomSheet" title={t('change_language')}>
      <LanguageSelector selectedLanguageId={language} onSelect={choose} />
    </ChoiceSheet>
  );
}
