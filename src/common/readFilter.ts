/** Ids and amounts that come as text become numbers, unless something would get lost: "0986" stays what it is. */
export function readNumber(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  const text = value.trim();
  const number = Number(text);
  return Number.isFinite(number) && String(number) === text ? number : value;
}

/** A filter as links and saved searches hold it; those with a "_" in front may have several values. */
export const readFilter = (name: string, value: unknown) =>
  name.startsWith('_') && typeof value === 'string' && value.includes(',')
    ? value.split(',').filter(Boolean).map(readNumber)
    : readNumber(value);
