import { allBottomSheetsRef } from './sheetRefs';

/** Closes the open sheets, except for those opened after `openedUntil` (by `performance.now()`). */
export function closeAllOpenBottomSheets(openedUntil = Infinity) {
  try {
    for (const sheet of Object.values(allBottomSheetsRef.current ?? {})) {
      if (sheet.openedAt <= openedUntil) sheet.close();
    }
  } catch (error) {
    console.error('Closing the open sheets failed:', error);
  }
}
