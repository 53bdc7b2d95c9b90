import type { Call } from './call';
import { currencies, inCurrency } from './currencies';
import { zone } from './time';

/** No line ends between an amount and its sign. */
export const money = (amount: number) => `${amount.toLocaleString('en-US')}\u00a0֏`;

export const convert = (dram: number, currency = 0) =>
  `${inCurrency(dram, currency)}\u00a0${currencies[currency].sign}`;

const locales = ['en-GB', 'ru-RU', 'hy-AM'] as const;

const localeOf = (call: Call) => locales[Number(call.query.lc)] ?? locales[2];

/** "5 March 2026" in the request's language. */
export const day = (call: Call, seconds: number) =>
  new Date(seconds * 1000)
    .toLocaleDateString(localeOf(call), { ...zone, day: 'numeric', month: 'long', year: 'numeric' })
    // The mark of the year stays beside it: "2026 թ."
    .replace(/ (?=\D+$)/, '\u00a0');

/** "5 Mar" in the request's language. */
export const shortDay = (call: Call, seconds: number) =>
  new Date(seconds * 1000).toLocaleDateString(localeOf(call), { ...zone, day: 'numeric', month: 'short' });

export const photo = (call: Pick<Call, 'origin'>, drawing: string) => `${call.origin}/photos/${drawing}.svg`;
