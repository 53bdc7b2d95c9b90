/*
 * Checks how saved parameters become filters, value by value.
 */
import { restoreSearch } from './restoreSearch';

// Comma lists turn into numbers for `_brand` but stay text for `year`; "0986" in `q` and "+374" in
// `phone` keep their form. Missing parameters give an empty object.
test.each([
  [{ c: ['Cars', '12', 'Vehicles'] }, { c: ['Cars', 12, 'Vehicles'] }],
  [{ c: ['Cars', '12', ''] }, { c: ['Cars', 12] }],
  [{ n: ['Shirak › Gyumri', '301'] }, { n: ['Gyumri', 301] }],
  [
    {
      n: [
        ['Lori', 4],
        ['Lori › ', '401'],
      ],
    },
    {
      n: [
        ['Lori', 4],
        ['Lori › ', 401],
      ],
    },
  ],
  [
    { _brand: '1,2,3', _model: '11', year: '1,2' },
    { _brand: [1, 2, 3], _model: 11, year: '1,2' },
  ],
  [
    { q: '0986', phone: '+374', engine: '1.6', price1: ' 500 ' },
    { q: '0986', phone: '+374', engine: 1.6, price1: 500 },
  ],
  [
    { q: '', _x: null },
    { q: '', _x: null },
  ],
  [undefined, {}],
])('%j', (params, filters) => expect(restoreSearch(params)).toEqual(filters));
