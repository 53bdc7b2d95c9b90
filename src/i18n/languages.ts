/**
 * The interface languages, in the order in which people choose from them. "am" is the app's own code for Armenian,
 * whose language tag is "hy"; `serverNumber` is the server's name for a language.
 */
export const languages = [
  { code: 'am', tag: 'hy', serverNumber: 2, name: 'Հայերեն' },
  { code: 'ru', tag: 'ru', serverNumber: 1, name: 'Русский' },
  { code: 'en', tag: 'en', serverNumber: 0, name: 'English' },
] as const;

export type Language = (typeof languages)[number]['code'];
