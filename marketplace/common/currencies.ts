/** The currencies by the app's numbers, with their rates in dram. */
export const currencies = [
  { sign: '֏', rate: 1 },
  { sign: '$', rate: 388 },
  { sign: '€', rate: 452 },
  { sign: '₽', rate: 4.9 },
];

/** Converts an amount in dram. A result with at most two decimals is what somebody typed; others are rounded. */
export function inCurrency(dram: number, currency = 0) {
  const amount = dram / currencies[currency].rate;
  const typed = Math.round(amount * 100) / 100;
  return (Math.abs(amount - typed) < 1e-6 ? typed : Math.round(amount)).toLocaleString('en-US');
}

/** The currencies as the options of a form field. */
export const currencyOptions = Object.fromEntries(currencies.map(({ sign }, number) => [sign, number]));
