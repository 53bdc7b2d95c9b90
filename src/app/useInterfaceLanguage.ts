import { useLayoutEffect } from 'react';
import { getLanguageIndex } from '@/common/getLanguageIndex';
import i18n from '@/i18n/i18n';
import { languages } from '@/i18n/languages';
import { setPageLanguage } from '@/platform/pageLanguage';
import { useAppSelector } from '@/store/hooks';

/** Shows the app in the person's language, before anything is drawn in another. */
export function useInterfaceLanguage() {
  const language = useAppSelector(({ user }) => getLanguageIndex(user.language));

  useLayoutEffect(() => {
    const tag = languages.find(({ code }) => code === language)?.tag;
    if (tag) setPageLanguage(tag);
    if (!language || language === i18n.language) return;
    i18n.changeLanguage(language).catch((error) => console.error('Changing the language failed:', error));
  }, [language]);
}
