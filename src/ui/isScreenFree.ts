import { isTyping } from '@/platform/isTyping';
import { store } from '@/store/store';
import { allBottomSheetsRef } from './sheets/sheetRefs';

/** Whether no sheet, message or keyboard is open, which something that can wait would interrupt. */
export const isScreenFree = () =>
  !Object.keys(allBottomSheetsRef.current ?? {}).length &&
  !isTyping() &&
  !Object.values(store.getState().overlay).some(Boolean);
