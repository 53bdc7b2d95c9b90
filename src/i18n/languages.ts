/**
 * The interface languages, in the order in which people choose from them. "am" is the app's own code for Armenian,
 * not a language tag; `serverNumber` is the server's name for a language.
 */
export const languages = [
  { code: 'am', serverNumber: 2, name: 'Հայերեն' },
  { code: 'ru', serverNumber: 1, name: 'Русский' },
  { code: 'en', serverNumber: 0, name: 'English' },
] as const;

export type Language = (typeof languages)[number]['code'];
