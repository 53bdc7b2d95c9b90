import { languages, type Language } from '@/i18n/languages';

/** The interface language, also where the server's number stands for it, at times as text. */
export const getLanguageIndex = (language: Language | number): Language =>
  /^\d+$/.test(String(language))
    ? (languages.find(({ serverNumber }) => serverNumber === Number(language))?.code ?? 'am')
    : (language as Language);
