/** What fields use to scroll themselves into view in a sheet. */
export type SheetScroll = {
  /** In pixels: how far the sheet is scrolled down. */
  scrollPosition: number;
  scrollTo: (target: { y: number; animated: boolean }) => void;
};

const scrolls: SheetScroll[] = [];

/** The scroll view of the topmost sheet. */
export const sheetScrollRef = {
  get current(): SheetScroll | null {
    return scrolls.at(-1) ?? null;
  },
};

/** Registers the scroll view of a sheet that opens. Returns a function to call when it closes. */
export function addSheetScroll(scroll: SheetScroll) {
  scrolls.push(scroll);
  return () => {
    scrolls.splice(scrolls.indexOf(scroll), 1);
  };
}
