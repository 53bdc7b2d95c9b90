const LETTER_WIDTH = 9;
const PADDING = 32;
const NARROWEST = 60;
export const WIDEST_PILL = 300;
export const PILL_GAP = 8;

const guessWidth = (label: string) => Math.min(Math.max(label.length * LETTER_WIDTH + PADDING, NARROWEST), WIDEST_PILL);

/** Where a pill starts in its strip, guessed from the letters before it. */
export const guessPillStart = (labels: string[], index: number) =>
  labels.slice(0, index).reduce((start, label) => start + guessWidth(label) + PILL_GAP, 0);
