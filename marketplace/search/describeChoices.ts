/*
 * Turns the parameters of a search into short texts for people to read. The filter form for the
 * category is built with those same parameters in its query, its rows are put into one flat list,
 * and each row then gives one text, several or none. The price isn't among the rows, so it is
 * described apart and comes last. A parameter that has no row in the form leaves no text.
 */
import type { DependentEntry, FilterForm, FilterFormRow } from '@/api/endpoints/FilterForm';
import { readAmount } from '../../src/common/readAmount';
import type { Category } from '../catalogue/categories';
import { type Call, colon } from '../common/call';
import { currencies } from '../common/currencies';
import { filterForm } from './filterForms';

type Fields = Record<string, string>;
type Row = Omit<FilterFormRow, 'data'> & { data?: unknown };

/** "5 – 10", "≥ 5" or "≤ 10"; nothing without a bound. */
const describeRange = (from = '', to = '') =>
  from && to ? `${from} – ${to}` : from ? `≥\u00a0${from}` : to && `≤\u00a0${to}`;

/**
 * An amount that `readAmount` can't give stays undefined, which the defaults of `describeRange`
 * turn into "no bound".
 */
const grouped = (amount: string | undefined, currency?: unknown) =>
  readAmount(amount, currency)?.toLocaleString('en-US');

/**
 * A missing or non-numeric currency counts as 0, the first in the list: "150000" as the only lower
 * bound gives "≥ 150,000 ֏".
 */
export const describePrice = (from: string | undefined, to: string | undefined, currency: unknown) => {
  const range = describeRange(grouped(from, currency), grouped(to, currency));
  return range && `${range}\u00a0${currencies[Number(currency) || 0].sign}`;
};

/** The filter rows of a form, without category, place, price and order. */
const rowsOf = ({ brand = [], subtype, condition, carreg, sq_price, compat, attr = [], show_only = [] }: FilterForm) =>
  [
    ...brand,
    ...[subtype ?? [], condition ?? [], carreg ?? []].flat(),
    ...attr.flatMap((entry): Row[] => ('sectionTitle' in entry ? (entry.data ?? []) : [entry as Row])),
    ...[sq_price ?? []].flat(),
    ...(compat?.data ?? []),
    ...show_only,
  ] satisfies Row[];

/** The labels of a row's options by id, also for options grouped by brand or model. */
function labelsOf(data: unknown): [id: string, label: string][] {
  // Options come as an array, as a record from label to id, or as either of these inside `list`.
  // Pairs are swapped here to put the id first; a row without data gives no pairs.
  const options = data && typeof data === 'object' && 'list' in data ? data.list : data;
  if (!Array.isArray(options)) return Object.entries(Object(options)).map(([label, id]) => [String(id), label]);
  return (options as (DependentEntry & { key?: unknown; value?: unknown })[]).flatMap(
    ({ models, generations, key, value }): [string, string][] =>
      (models ?? generations)?.map(([label, id]): [string, string] => [String(id), label]) ?? [
        [String(value), String(key)],
      ],
  );
}

/**
 * An empty array makes the row vanish, as the caller's `flatMap` flattens the results.
 */
function describeChoice({ say }: Call, { name, title = '', type, data }: Row, fields: Fields): string | string[] {
  const named = (value: string) => title + say(colon) + value;
  if (type === 'checkbox') return fields[name] === '1' ? title : [];
  if (type === 'range_int' || type === 'range_list') {
    // The data maps labels to parameter names, such as From to `year1` and To to `year2`, so their
    // order decides which is the lower bound.
    const [from, to] = Object.values(data as Fields).map((bound) => fields[bound]);
    // Only typed amounts are grouped: a year from a `range_list` has to stay "2015", not "2,015".
    const range =
      type === 'range_int'
        ? describeRange(grouped(from, fields.crc), grouped(to, fields.crc))
        : describeRange(from, to);
    return range ? named(range) : [];
  }
  // Ids that the row doesn't offer are dropped without a text.
  const labels = new Map(labelsOf(data));
  const chosen = (fields[name] ?? '').split(',').flatMap((id) => labels.get(id) ?? []);
  // With the filter's name, as "2, 3" alone could mean anything.
  return chosen.some((label) => /^\d/.test(label)) ? named(chosen.join(', ')) : chosen;
}

/** The chosen filters as texts: "Tavra", "≤ 5,000,000 ֏". */
export function describeChoices(call: Call, fields: Fields, category?: Category): string[] {
  // The fields have to be in the query too, because the form lists only the models of the brands
  // chosen there; otherwise a chosen model would have no label.
  const form = filterForm({ ...call, query: { ...call.query, ...fields } }, category);
  const choices = rowsOf(form).flatMap((row) => describeChoice(call, row, fields));
  const price = describePrice(fields.price1, fields.price2, fields.crc);
  return price ? [...choices, price] : choices;
}
