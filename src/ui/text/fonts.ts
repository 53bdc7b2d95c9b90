/** On the phone the faces are part of the app itself: `app.config.ts` lists them. */
export const useKelvoFonts = () => true;
export const loadFonts = () => {};
