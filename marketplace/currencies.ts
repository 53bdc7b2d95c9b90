/** By the app's numbers for them, each with the dram that one is worth. */
export const currencies = [
  { sign: '֏', rate: 1 },
  { sign: '$', rate: 388 },
  { sign: '€', rate: 452 },
  { sign: '₽', rate: 4.9 },
];

/** As forms offer them. */
export const currencyOptions = Object.fromEntries(currencies.map(({ sign }, number) => [sign, number]));
