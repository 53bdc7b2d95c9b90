/** What `useBottomSheetInputScroll` needs of a scroll view. */
export type SheetScroll = {
  /** How far it is scrolled down. */
  scrollPosition: number;
  scrollTo: (target: { y: number; animated: boolean }) => void;
};

/** The scroll view of the sheet that was opened last. */
export const sheetScrollRef: { current: SheetScroll | null } = { current: null };
