import { AdTypeEnum } from '@/common/enums';
import { draftParts, type FilledForm, finalParts, firstStageParts, type SubmitPart } from './submitParts';

const filled: FilledForm = {
  step: { categoryId: 12 },
  values: { title: 'Bicycle' },
  multiValueNames: [],
  photos: [
    { uri: 'a', id: 1 },
    { uri: 'b', name: 'up1' },
  ],
  removedPhotoIds: [7],
};

const names = (parts: SubmitPart[]) => parts.map(([name]) => name);
const only = (parts: SubmitPart[], ...wanted: string[]) => parts.filter(([name]) => wanted.includes(name));

test.each([
  ['a choice', { rooms: ['2 rooms', 5] }, [['rooms', '5']]],
  ['a choice taken back', { rooms: [undefined, ''] }, [['rooms', '']]],
  [
    'a deleted document, a missing value',
    { paper: null, code: undefined },
    [
      ['paper', ''],
      ['code', ''],
    ],
  ],
  ['a number', { model: 0 }, [['model', '0']]],
  [
    'several choices',
    { many: [10, 9] },
    [
      ['many[]', '10'],
      ['many[]', '9'],
    ],
  ],
  ['several places', { many: [['Kentron', 101, [40.18, 44.51]]] }, [['many[]', 'Kentron,101,40.18,44.51']]],
  [
    'an address with empty places',
    { many: [0, 'Abovyan', undefined] },
    [
      ['many[]', '0'],
      ['many[]', 'Abovyan'],
      ['many[]', ''],
    ],
  ],
  ['nothing of several', { many: undefined }, []],
  ['a point', { geo: { lat: 40.18, long: 44.51 } }, [['geo', '{"lat":40.18,"long":44.51}']]],
  ['a point that is gone', { geo: null }, [['geo', 'null']]],
])('%s is sent the same in both stages', (_, values, parts) => {
  const form = { ...filled, values, multiValueNames: ['many'], photos: [], removedPhotoIds: [] };
  const framing = names(firstStageParts({ ...form, values: {} }));
  expect(firstStageParts(form).filter(([name]) => !framing.includes(name))).toEqual(parts);
  expect(finalParts(form).filter(([name]) => !framing.includes(name))).toEqual(parts);
});

test.each([
  ['beside the one that was chosen before, an empty kind is left out', 2, ['', ''], ['2']],
  ['a kind that the form tells goes along', 2, ['For rent', 2], ['2', '2']],
  ['without one, it is empty', undefined, undefined, ['']],
])('%s', (_, adType, value, sent) => {
  const form = { ...filled, step: { categoryId: 12, adType }, values: { ad_type: value } };
  expect(only(firstStageParts(form), 'ad_type').map(([, kind]) => kind)).toEqual(sent);
});

test('a new ad names its photos in the first stage, and the copy that has them in the final one', () => {
  expect(names(firstStageParts(filled))).toEqual([
    '_form_confirm',
    'category_id',
    'form0_form_visited',
    'title',
    'ufiles[]',
    'rfiles[]',
    '_form_action',
  ]);
  const final = finalParts({ ...filled, dp: 31 });
  expect(names(final)).toEqual(['_form_confirm', 'category_id', 'dp', 'form0_form_visited', 'title', '_form_action']);
  expect(only(final, '_form_confirm', 'dp', '_form_action')).toEqual([
    ['_form_confirm', '1'],
    ['dp', '31'],
    ['_form_action', 'Post'],
  ]);
});

test('an ad on sale is saved with its photos in both stages; a draft is posted, and named last', () => {
  const onSale = { ...filled, step: { ...filled.step, editId: 5, mode: AdTypeEnum.ACTIVE }, dp: 31 };
  for (const parts of [firstStageParts(onSale), finalParts(onSale)]) {
    expect(only(parts, 'ufiles[]', 'rfiles[]', '_form_action')).toEqual([
      ['ufiles[]', 'up1'],
      ['rfiles[]', '7'],
      ['_form_action', 'Save'],
    ]);
  }
  const draft = { ...filled, step: { ...filled.step, editId: 5, mode: AdTypeEnum.DRAFT } };
  expect(firstStageParts(draft).slice(-2)).toEqual([
    ['_form_action', 'Post'],
    ['dp', '5'],
  ]);
});

test('the kinds, the payment and the ad that is continued go along where they are set', () => {
  const step = { categoryId: 12, type: 3, adType: 0, adSubType: '', adPrice: 500 };
  const form: FilledForm = { ...filled, step, info: { pp: 8 }, purchaseMethod: 2 };
  expect(only(firstStageParts(form), 'type', 'payment_method', 'ad_type', 'ad_sub_type', 'pp')).toEqual([
    ['type', '3'],
    ['payment_method', '2'],
    ['ad_type', '0'],
  ]);
  expect(only(finalParts(form), 'type', 'payment_method', 'ad_type', 'pp')).toEqual([
    ['pp', '8'],
    ['payment_method', '2'],
    ['type', '3'],
  ]);
  expect(draftParts(form).slice(-2)).toEqual([
    ['_form_action', 'Save as Draft'],
    ['pp', '8'],
  ]);
});
