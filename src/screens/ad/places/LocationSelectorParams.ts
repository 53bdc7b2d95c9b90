import type { LocationSelectorOpenArgs } from '@/ui/sheets/sheetRefs';

/** As for the sheet, except that `multiSelect` is the most places that may be chosen. */
export type LocationSelectorParams = Omit<LocationSelectorOpenArgs, 'multiSelect'> & { multiSelect?: number };
