/** By the app's numbers for them, each with the dram that one is worth. */
export const currencies = [
  { sign: '֏', rate: 1 },
  { sign: '$', rate: 388 },
  { sign: '€', rate: 452 },
  { sign: '₽', rate: 4.9 },
];

/** Dram in another currency: as it was typed there, or else a whole number. */
export function inCurrency(dram: number, currency = 0) {
  const amount = dram / currencies[currency].rate;
  const typed = Math.round(amount * 100) / 100;
  return (Math.abs(amount - typed) < 1e-6 ? typed : Math.round(amount)).toLocaleString('en-US');
}

/** As forms offer them. */
export const currencyOptions = Object.fromEntries(currencies.map(({ sign }, number) => [sign, number]));
