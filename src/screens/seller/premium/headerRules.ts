/** Of the open header. */
export const BANNER_HEIGHT = 230;

/** Between the bar's icons and the card, while the banner is whole. */
export const ROOM_ABOVE_CARD = 150;

/** What is left of the header once the ads have taken its place. */
const COLLAPSED_HEIGHT = 180;
const SHORTEST_WAY = 300;
const WAY_BEFORE_LAYOUT = 500;

/** How far the name moves aside for the logo. */
export const NAME_SHIFT = 40;

/** Up to here the banner shrinks, from here on logo, name and card. */
export const PHASE1_END = 250;

/** How far the ads scroll until the header has shrunk to a bar. */
export const getPhase2End = (headerHeight: number) =>
  headerHeight ? Math.max(headerHeight - COLLAPSED_HEIGHT, SHORTEST_WAY) : WAY_BEFORE_LAYOUT;

/** A movement that is no longer than this has no direction. */
const STANDSTILL = 2;

/** Where the ads go on to when they come to rest with the header half shrunk. */
export function getSnapTarget(offset: number, dragStart: number, phase2End: number) {
  if (offset <= 0 || offset >= phase2End) return undefined;
  const middle = phase2End / 2;
  if (dragStart >= phase2End) return offset > middle ? phase2End : 0;
  if (offset < dragStart - STANDSTILL) return 0;
  if (offset > dragStart + STANDSTILL) return phase2End;
  return offset < middle ? 0 : phase2End;
}
