/*
 * Checks which values of an ad move into the form of another category. The rows become
 * definitions, one is filled from the other, and the result is read back as form values, so the
 * expectations also cover the labels that ids get. Rows without a value drop out of the
 * comparison.
 */
import type { ItemAddAttribute, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { readValues } from './readDefinition';
import { fillFromReplacedAd } from './fillFromReplacedAd';

type Row = Omit<ItemAddAttribute, 'name'>;

/**
 * Takes the place of the test runner's global `describe` in this file. Each row gets its key as
 * its name.
 */
const describe = (rows: Record<string, Row>): ItemAddInfo => ({
  rows: Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, { name, ...row }])),
});

/** The values of a form with `rows`, filled from an ad of another category with the rows `ad`. */
const move = (rows: Record<string, Row>, ad: Record<string, Row>) =>
  Object.fromEntries(
    Object.entries(readValues(fillFromReplacedAd(describe(rows), describe(ad)))).filter(
      ([, value]) => value !== undefined,
    ),
  );

// The id "2" was "Used" in the ad and comes out as "Worn", since labels are looked up in the new
// form's options. Of the extras 9 and 10 only 9 is offered, so 10 is dropped. The ad has no
// contacts, so the form's own stay.
test('attributes that both forms have keep their values, with the labels of the new form', () => {
  const currencies = { '֏': 0, $: 1 };
  expect(
    move(
      {
        title: { type: 'text' },
        condition: { type: 'dropdown', data: { Worn: 2, Unworn: 1 } },
        extras: { type: 'multicheck', data: { Balcony: 9 } },
        currency: { type: 'dropdown', data: currencies, value: 0, valueLabel: '֏' },
        contacts: { type: 'contacts', data: { mail: { type: 1, value: 'ani' } }, value: ['mail'] },
        delivery: { type: 'radiogroup', data: { Delivered: 1 }, inputElements: [{ name: 'places' }] },
      },
      {
        title: { type: 'text', value: 'Coat for a dog' },
        condition: { type: 'dropdown', data: { Used: 2 }, value: '2' },
        extras: { type: 'multicheck', value: [9, 10] },
        currency: { type: 'dropdown', data: currencies, value: '1' },
        delivery: { type: 'radiogroup', value: 1, inputElements: [{ name: 'places', value: 'Gyumri' }] },
        size: { type: 'text', value: 'M' },
      },
    ),
  ).toEqual({
    title: 'Coat for a dog',
    condition: ['Worn', '2'],
    extras: [9],
    currency: ['$', '1'],
    contacts: ['mail'],
    delivery: 1,
    places: 'Gyumri',
  });
});

// The floor stays empty because its type differs. Room 7 isn't among the options, so 2 stays. Type
// 1 is offered, but `ad_type` is left alone by name.
test('fields with another type or other options, and the type of ad, keep the new form’s value', () => {
  const several = { A: 1, B: 2 };
  expect(
    move(
      {
        floor: { type: 'dropdown', data: several },
        rooms: { type: 'dropdown', data: several, value: 2 },
        ad_type: { type: 'dropdown', data: several, value: 2 },
      },
      {
        floor: { type: 'text', value: '1' },
        rooms: { type: 'dropdown', value: 7 },
        ad_type: { type: 'dropdown', data: several, value: 1 },
      },
    ),
  ).toEqual({ rooms: ['B', 2], ad_type: ['B', 2] });
});

test.each([
  ['with its brand', { Norde: 2, Tavra: 3 }, { make: ['Norde', 2], model: ['N5', 21] }],
  ['not without it', { Other: 5, Tavra: 3 }, {}],
])('a model moves to the new form %s', (_, makes, expected) => {
  const ad = {
    make: { type: 'dropdown', data: { Norde: 2 }, value: 2 },
    model: { type: 'dropdown', data: { N5: 21, N6: 22 }, value: 21 },
  };
  // The model row has no options yet, so 21 alone would pass in both cases; only the brand
  // decides. When it moves, the ad's options come along and give the label "N5".
  expect(move({ make: { type: 'dropdown', data: makes }, model: { type: 'dropdown' } }, ad)).toEqual(expected);
});
