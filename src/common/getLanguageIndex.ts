import { languages, type Language } from '@/i18n/languages';

/** The language's code. `language` may also be the server's number for it, at times as text. */
export const getLanguageIndex = (language: Language | number): Language =>
  /^\d+$/.test(String(language))
    ? (languages.find(({ serverNumber }) => serverNumber === Number(language))?.code ?? 'am')
    : (language as Language);
