/** Only digits stay in the fields; an empty one is no bound. */
export const isRangeText = (text: string) => /^\d*$/.test(text);

/** Equal texts are a range of one price. */
export const isRangeReversed = (from: string, to: string) =>
  !!from && !!to && from !== to && Number(from) >= Number(to);
