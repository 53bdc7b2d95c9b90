/*
 * Checks the way to the form and back: edited filters are merged into the base parameters for the
 * request, and the form's options then give the stored ids their labels.
 */
import type { FilterForm } from '@/api/endpoints/FilterForm';
import type { FilterValues } from '@/store/searchSlice';
import { getFormRequest, labelChoices } from './formRequest';

const opened = { c: 12, pg: 1, price1: '5', bid: '1,2', mid: '11', cc_bid: '3' };

// Models leave the base parameters and aren't sent again: in the first row brand 2 replaces "1,2",
// but the chosen model 11 is absent from the request.
test.each<[string, object, FilterValues, object]>([
  [
    'edited brands replace those in the base parameters',
    opened,
    { c: ['Cars', 12], bid: [['B', 2]], mid: [['X', 11]] },
    { c: 12, pg: 1, price1: '5', bid: '2' },
  ],
  ['emptied filters are left out', opened, { c: ['Cars', 12] }, { c: 12, pg: 1, price1: '5' }],
  ['a category may be a bare id', {}, { c: 31 }, { c: 31 }],
  ['no category is all of them', {}, {}, { c: -1 }],
  [
    'a lone id counts as a choice',
    {},
    { c: ['Parts', 131], cc_bid: 4, cc_mid: 41 },
    { c: 131, cc_bid: '4', cc_mid: '41' },
  ],
])('%s', (_, baseParams, values, request) => expect(getFormRequest({ ...baseParams }, values)).toEqual(request));

test('brands and models get the form’s labels, whatever the search has stored', () => {
  const form: FilterForm = {
    brand: [
      { name: 'bid', data: { list: { Tavra: 1, Norde: 2 } } },
      { name: 'mid', data: { list: [{ brand_id: 1, models: [['City', 11]] }] } },
    ],
  };
  expect(
    labelChoices(
      {
        bid: '2',
        mid: [
          ['Old name', '11'],
          ['Gone', 12],
        ],
      },
      form,
    ),
  ).toEqual({
    bid: [['Norde', 2]],
    mid: [
      ['City', 11],
      ['Gone', 12],
    ],
  });
  const compat: FilterForm['compat'] = {
    data: [
      { name: 'cc_bid', data: { Tavra: 3 } },
      { name: 'cc_mid', data: { list: [{ brand_id: 3, models: [['City', 31]] }] } },
      { name: 'cc_gid', data: { list: [{ model_id: 31, generations: [['II', 312]] }] } },
    ],
  };
  // A lone number, a string and a comma-separated list are all read as choices. No option has 313,
  // so its label is empty.
  expect(labelChoices({ cc_bid: 3, cc_mid: '31', cc_gid: '312,313' }, { compat })).toEqual({
    cc_bid: [['Tavra', 3]],
    cc_mid: [['City', 31]],
    cc_gid: [
      ['II', 312],
      ['', 313],
    ],
  });
  // Ids are matched as text, but the form's own pair is returned, so "1" stays a string.
  const textIds: FilterForm = { brand: [{ name: 'bid', data: { Tavra: '1' } }] };
  expect(labelChoices({ bid: 1 }, textIds)).toEqual({ bid: [['Tavra', '1']] });
  const values = { c: 12 };
  // With nothing to label, the very same object comes back, not a copy.
  expect(labelChoices(values, form)).toBe(values);
  expect(labelChoices({ bid: 1 }, {})).toEqual({ bid: 1 });
});
