/** How people write currencies, in the order of `CurrencyType`. */
const currencies = [
  '֏|դր(?:ամ[ա-և]*)?|др(?:ам[а-я]*)?|drams?|amd',
  '\\$|դոլար[ա-և]*|долл[а-я]*|dollars?|usd',
  '€|եվրո|евро|euros?|eur',
  '₽|ռուբլ[ա-և]*|руб[а-я]*|rubles?|rub',
];
const units = 'կմ|км|km|[մмm][²2]|(?:ք|кв|sq)\\.? ?[մмm]';
const wordsBeside = currencies.map(
  (words) => new RegExp(`^(?:${words}) ?(?=\\d)|(?<=\\d) ?(?:${words}|${units})\\.?$`, 'i'),
);

/**
 * A number as people write it: "120 000", "150,000" and "150.000 ֏" are thousands, "2.5" and "2,5" are not. An amount
 * in another currency than the chosen one can't be read.
 */
export function readAmount(typed: unknown, currency?: unknown): number | undefined {
  const written = String(typed ?? '')
    // Copied texts may hold invisible characters.
    .replace(/\p{Cf}/gu, '')
    .replace(/[\s'’]+/g, ' ')
    .trim()
    .replace(wordsBeside[Number(currency) || 0], '');
  // "150 000 00": the field's limit has cut off the rest.
  if (/ \d{1,2}(?!\d)/.test(written)) return undefined;
  const text = written.replaceAll(' ', '');
  const isGrouped = /^[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*$/.test(text);
  const isBoth = /^\d{1,3}(,\d{3})+\.\d+$|^\d{1,3}(\.\d{3})+,\d+$/.test(text);
  const digits = isGrouped ? text.replace(/\D/g, '') : isBoth ? text.replace(/[.,](?=.*[.,])/g, '') : text;
  return /^\d+([.,]\d+)?$/.test(digits) ? Number(digits.replace(',', '.')) : undefined;
}

/** Whether a filter is a bound that people type, such as "price1" or "price2". */
export const isBound = (name: string) => /[12]$/.test(name);

/** Whether a typed bound can't be read as an amount: it then doesn't count as a filter. */
export const isInvalidBound = (name: string, value: unknown, currency: unknown) =>
  isBound(name) && typeof value === 'string' && readAmount(value, currency) === undefined;
