/** What fields need of the scroll view around them, to be seen as a whole. */
export type SheetScroll = {
  /** How far it is scrolled down. */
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

/** For the scroll view of a sheet that opens. Gives what to do when it goes: the sheet below is the topmost again. */
export function addSheetScroll(scroll: SheetScroll) {
  scrolls.push(scroll);
  return () => {
    scrolls.splice(scrolls.indexOf(scroll), 1);
  };
}
