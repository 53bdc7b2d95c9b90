import type { Language } from '@/i18n/languages';

const byServerNumber: Partial<Record<number, Language>> = { 0: 'en', 1: 'ru', 2: 'am' };

/** The interface language, also where the server's number stands for it. */
export const getLanguageIndex = (language: Language | number): Language =>
  typeof language === 'number' ? (byServerNumber[language] ?? 'am') : language;
