import { languages, type Language } from '@/i18n/languages';

/** The interface language, also where the server's number stands for it. */
export const getLanguageIndex = (language: Language | number): Language =>
  typeof language === 'number'
    ? (languages.find(({ serverNumber }) => serverNumber === language)?.code ?? 'am')
    : language;
