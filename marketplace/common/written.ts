import type { Call } from './call';
import { currencies, inCurrency } from './currencies';
import { zone } from './time';

/** Keeps the amount and its sign on one line. */
export const money = (amount: number) => `${amount.toLocaleString('en-US')}\u00a0֏`;

export const convert = (dram: number, currency = 0) =>
  `${inCurrency(dram, currency)}\u00a0${currencies[currency].sign}`;

/** A short form, for places with little room: "120 ֏", "1.45K $", "350K ֏", "14.52M ֏". */
export function shortMoney(dram: number, currency = 0) {
  const { rate, sign } = currencies[currency];
  const amount = Math.round(dram / rate);
  const thousands = Number((amount / 1000).toPrecision(3));
  if (amount < 1000) return `${amount}\u00a0${sign}`;
  return thousands < 1000 ? `${thousands}K\u00a0${sign}` : `${Math.round(amount / 10_000) / 100}M\u00a0${sign}`;
}

/** Created once, as creating a format is slow and lists contain hundreds of dates. */
const formatsOf = (options: Intl.DateTimeFormatOptions) =>
  ['en-GB', 'ru-RU', 'hy-AM'].map((locale) => new Intl.DateTimeFormat(locale, { ...zone, ...options }));

const days = formatsOf({ day: 'numeric', month: 'long', year: 'numeric' });
const shortDays = formatsOf({ day: 'numeric', month: 'short' });
const shortDates = formatsOf({ day: 'numeric', month: 'short', year: 'numeric' });
const [clocks] = formatsOf({ hour: '2-digit', minute: '2-digit' });

const write = (formats: Intl.DateTimeFormat[], { query }: Call, seconds: number) =>
  (formats[Number(query.lc)] ?? formats[2]).format(seconds * 1000);

/** Keeps the year and its abbreviation on one line: "2026 թ." */
const writeYear = (...date: Parameters<typeof write>) => write(...date).replace(/ (?=\D+$)/, '\u00a0');

/** "5 March 2026" in the request's language. */
export const day = (call: Call, seconds: number) => writeYear(days, call, seconds);

/** "5 Mar" in the request's language. */
export const shortDay = (call: Call, seconds: number) => write(shortDays, call, seconds);

/** "5 Mar 2026" in the request's language. */
export const shortDate = (call: Call, seconds: number) => writeYear(shortDates, call, seconds);

/** "18:30" */
export const timeOfDay = (seconds: number) => clocks.format(seconds * 1000);

export const photo = (call: Pick<Call, 'origin'>, drawing: string) => `${call.origin}/photos/${drawing}.svg`;
