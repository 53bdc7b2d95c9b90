import type { BottomSheetModal } from '@gorhom/bottom-sheet';

/** What the ref of a `KBottomSheet` offers. */
export type KBottomSheetHandle = Pick<
  BottomSheetModal,
  'present' | 'dismiss' | 'close' | 'snapToIndex' | 'snapToPosition' | 'expand' | 'collapse'
> & {
  /** By `performance.now()`: when the sheet was last asked to open. It appears a little later. */
  openedAt: number;
  /** False as soon as the sheet starts to close, whatever closes it. */
  isOpen: () => boolean;
};
