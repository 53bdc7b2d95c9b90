/** On phones the fonts are part of the app: `app.config.ts` lists them. */
export const useKelvoFonts = () => true;
export const loadFonts = () => {};
