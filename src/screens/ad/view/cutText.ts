/** A text this much over the limit is shown whole: a button for a few more letters would be no use. */
const TOLERANCE = 10;

/** The beginning of a text that is too long, or nothing for one that fits. */
export function cutText(text: string, maxChars: number) {
  if (text.length <= maxChars + TOLERANCE) return undefined;
  // Doesn't cut an emoji in half.
  return `${text.slice(0, maxChars).replace(/[\uD800-\uDBFF]$/, '')}...`;
}
