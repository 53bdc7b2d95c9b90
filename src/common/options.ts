const ZERO_WIDTH_SPACE = '\u200B';

/** Objects list whole-number keys first. A zero-width space behind the number keeps the original order. */
export const sanitizeKey = (key: number | string) => {
  const text = String(key);
  return /^(0|[1-9]\d*)$/.test(text) ? text + ZERO_WIDTH_SPACE : text;
};

/** Removes that space from a string before it leaves the app. */
export const withoutMarks = (text: string) => text.replaceAll(ZERO_WIDTH_SPACE, '');

type OptionRow<Value> = { key: number | string; value: Value };

/** A list of {key, value} rows as a record of options in the rows' order; anything else stays as it is. */
export const normalizeRowData = <Value>(rows: OptionRow<Value>[] | Record<string, Value>): Record<string, Value> =>
  Array.isArray(rows) ? Object.fromEntries(rows.map(({ key, value }) => [sanitizeKey(key), value])) : rows;

/** Value to key. Iterating over the result gives whole-number values first, in ascending order. */
export const arrayFlip = (record: Record<string, number | string>): Record<string, string> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [value, key]));
