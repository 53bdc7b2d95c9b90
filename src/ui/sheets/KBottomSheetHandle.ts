import type { BottomSheetModal } from '@gorhom/bottom-sheet';

/** What the reference of a `KBottomSheet` offers. */
export type KBottomSheetHandle = Pick<
  BottomSheetModal,
  'present' | 'dismiss' | 'close' | 'snapToIndex' | 'snapToPosition' | 'expand' | 'collapse'
> & {
  /** When the sheet was last asked to open; it shows a little later. */
  openedAt: number;
  /** False from the moment it leaves, whatever closed it. */
  isOpen: () => boolean;
};
