/** Whether a field accepts the text: digits only. Empty means no bound. */
export const isRangeText = (text: string) => /^\d*$/.test(text);

/** Equal texts are fine: they are a range of one price. */
export const isRangeReversed = (from: string, to: string) =>
  !!from && !!to && from !== to && Number(from) >= Number(to);
