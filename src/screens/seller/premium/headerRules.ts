/** The height of the banner in the open header. */
export const BANNER_HEIGHT = 230;

/** The space between the bar's icons and the card in the open header. */
export const ROOM_ABOVE_CARD = 150;

const COLLAPSED_HEIGHT = 180;
const SHORTEST_WAY = 300;
const WAY_BEFORE_LAYOUT = 500;

/** How far the name moves aside for the logo. */
export const NAME_SHIFT = 40;

/** The scroll offset at which the banner has collapsed; from there on, the logo and the name move. */
export const PHASE1_END = 250;

/** The scroll offset at which the header is collapsed. */
export const getPhase2End = (headerHeight: number) =>
  headerHeight ? Math.max(headerHeight - COLLAPSED_HEIGHT, SHORTEST_WAY) : WAY_BEFORE_LAYOUT;

/** Shorter movements don't count as a direction. */
const STANDSTILL = 2;

/** Where the list scrolls to when it stops with a half-collapsed header. */
export function getSnapTarget(offset: number, dragStart: number, phase2End: number) {
  if (offset <= 0 || offset >= phase2End) return undefined;
  const middle = phase2End / 2;
  if (dragStart >= phase2End) return offset > middle ? phase2End : 0;
  if (offset < dragStart - STANDSTILL) return 0;
  if (offset > dragStart + STANDSTILL) return phase2End;
  return offset < middle ? 0 : phase2End;
}
