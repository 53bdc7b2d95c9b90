import { allBottomSheetsRef } from './sheetRefs';

/** Closes the sheets that are open, of which those opened after the given moment stay. */
export function closeAllOpenBottomSheets(openedUntil = Infinity) {
  try {
    for (const sheet of Object.values(allBottomSheetsRef.current ?? {})) {
      if (sheet.openedAt <= openedUntil) sheet.close();
    }
  } catch (error) {
    console.error('Closing the open sheets failed:', error);
  }
}
