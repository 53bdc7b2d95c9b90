/*
 * Checks the lists of parts that an ad is sent with, first as plain data and then against the test
 * app's server. The upper tests build the preview, the final and the draft parts from one sample
 * form and compare names, values and order. The lower ones send the preview first and put the id
 * from its reply into the final parts as `dp`, then look at the ads and accounts in `market`. Both
 * halves share the builders, so a change in the order of parts shows up above, and a change in
 * what the server makes of them below.
 */
import { startTestApp } from '../../../test/startTestApp';
import { postingApi } from '@/api/endpoints/posting';
import { readErrors } from '@/api/readErrors';
import { AdTypeEnum } from '@/common/enums';
import { setUserData } from '@/store/userSlice';
import { draftParts, type FilledForm, finalParts, previewParts, type SubmitPart, toFormData } from './submitParts';

/**
 * The first photo has an id but no name, the second a name but no id. Photo parts are made from
 * names, so this form gives one `ufiles[]` part, 'up1', and one `rfiles[]` part, '7'.
 */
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
/**
 * Keeps the order of the parts, not that of `wanted`, so the expectations below check the order as
 * well.
 */
const only = (parts: SubmitPart[], ...wanted: string[]) => parts.filter(([name]) => wanted.includes(name));

test.each([
  ['a choice', { rooms: ['2 rooms', 5] }, [['rooms', '5']]],
  ['a cleared choice', { rooms: [undefined, ''] }, [['rooms', '']]],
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
    'an address with empty entries',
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
])('%s is sent the same for the preview and for posting', (_, values, parts) => {
  // `many` is the one name listed as having several values. An array under another name counts as
  // a title with its id, and its second entry is sent: `['2 rooms', 5]` becomes '5'.
  const form = { ...filled, values, multiValueNames: ['many'], photos: [], removedPhotoIds: [] };
  // Without values, what remains are the parts that frame them, such as `category_id` and
  // `_form_action`. Their names are filtered out below, so a case must not use one of them for its
  // own value.
  const framing = names(previewParts({ ...form, values: {} }));
  expect(previewParts(form).filter(([name]) => !framing.includes(name))).toEqual(parts);
  expect(finalParts(form).filter(([name]) => !framing.includes(name))).toEqual(parts);
});

test.each([
  ['an empty type is left out if one was chosen before the form', 2, ['', ''], ['2']],
  ['a type chosen in the form is sent, too', 2, ['For rent', 2], ['2', '2']],
  ['without a type, the part is empty', undefined, undefined, ['']],
])('%s', (_, adType, value, sent) => {
  // The type can come from the step and from the values, and then there are two parts, of which
  // the last one counts. With 2 in the step, `['', '']` must add nothing, or the empty part would
  // override the 2.
  const form = { ...filled, step: { categoryId: 12, adType }, values: { ad_type: value } };
  expect(only(previewParts(form), 'ad_type').map(([, kind]) => kind)).toEqual(sent);
});

test('a new ad is sent with its photos for the preview, and with the copy that has them for posting', () => {
  expect(names(previewParts(filled))).toEqual([
    '_form_confirm',
    'category_id',
    'form0_form_visited',
    'title',
    'ufiles[]',
    'rfiles[]',
    '_form_action',
  ]);
  // The preview has given the copy its photos, so the final parts of a new ad refer to that copy
  // by `dp` and leave out `ufiles[]` and `rfiles[]`.
  const final = finalParts({ ...filled, dp: 31 });
  expect(names(final)).toEqual(['_form_confirm', 'category_id', 'dp', 'form0_form_visited', 'title', '_form_action']);
  expect(only(final, '_form_confirm', 'dp', '_form_action')).toEqual([
    ['_form_confirm', '1'],
    ['dp', '31'],
    ['_form_action', 'Post'],
  ]);
});

test('an ad on sale is sent with its photos both times; a draft is posted, with its id as the last part', () => {
  // An `editId` with a mode other than DRAFT means that the ad is posted already. That turns the
  // action into 'Save' and keeps the photo parts in the final form data, even though `dp` is set.
  const onSale = { ...filled, step: { ...filled.step, editId: 5, mode: AdTypeEnum.ACTIVE }, dp: 31 };
  for (const parts of [previewParts(onSale), finalParts(onSale)]) {
    expect(only(parts, 'ufiles[]', 'rfiles[]', '_form_action')).toEqual([
      ['ufiles[]', 'up1'],
      ['rfiles[]', '7'],
      ['_form_action', 'Save'],
    ]);
  }
  // The same `editId` in DRAFT mode counts as unposted: the action is 'Post', and the id moves to
  // the end of the preview as `dp`. In that place it would also win over an earlier `dp`.
  const draft = { ...filled, step: { ...filled.step, editId: 5, mode: AdTypeEnum.DRAFT } };
  expect(previewParts(draft).slice(-2)).toEqual([
    ['_form_action', 'Post'],
    ['dp', '5'],
  ]);
});

test('the types, the payment and the ad that changes its category are sent where they are set', () => {
  // The 0 and the empty text are edge cases. The preview tests `adType` with `isEmpty` and sends
  // '0', while the final parts drop a 0. `pp` is asked for in the preview to show that it is
  // absent there.
  const step = { categoryId: 12, type: 3, adType: 0, adSubType: '', adPrice: 500 };
  const form: FilledForm = { ...filled, step, info: { pp: 8 }, purchaseMethod: 2 };
  expect(only(previewParts(form), 'type', 'payment_method', 'ad_type', 'ad_sub_type', 'pp')).toEqual([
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

const ANI = 1;
/**
 * Posting in this category costs money, which the last test relies on.
 */
const SERVICES = 70;

const { market, store } = startTestApp();

beforeEach(() => {
  store.dispatch(setUserData({ userToken: 't' }));
});

/**
 * `more` replaces whole fields: a case that passes its own `step` loses category 80. `location`
 * isn't among the names with several values, so `['Kentron', 101]` is sent as '101', which the
 * first test expects as `cityId`.
 */
const form = (more: Partial<FilledForm> = {}): FilledForm => ({
  step: { categoryId: 80 },
  values: { title: 'Grey parrot', location: ['Kentron', 101], price: '500' },
  multiValueNames: [],
  photos: [],
  removedPhotoIds: [],
  ...more,
});

/**
 * A failed request doesn't throw here: `initiate` resolves with an `error` and without `data`, so
 * callers must expect undefined.
 */
async function send(parts: SubmitPart[]) {
  const { itemAddSubmit } = postingApi.endpoints;
  const { data } = await store.dispatch(itemAddSubmit.initiate({ body: toFormData(parts) }));
  return data;
}

/**
 * Goes through both requests in the order that posting needs, since the final one refers to the
 * copy by the preview's id. The parts are returned so that a test can send the very same ones
 * again.
 */
async function post(filled: FilledForm) {
  const dp = (await send(previewParts(filled)))?.id;
  const parts = finalParts({ ...filled, dp });
  return { dp, parts, reply: await send(parts) };
}

const adsCalled = (title: string) => [...market.state().ads.values()].filter((ad) => ad.title[0] === title);

test('an ad is on sale only after it is posted, and only once', async () => {
  await send(previewParts(form()));
  expect(adsCalled('Grey parrot')).toHaveLength(0);
  const { parts, reply } = await post(form());
  expect(reply).toMatchObject({ icon: 'added', title: 'Ձեր հայտարարությունը տեղադրված է' });
  // The second sending carries the same `dp` as the first. It must bring one error and leave a
  // single ad in the market.
  expect(readErrors((await send(parts))?.errors)).toHaveLength(1);
  expect(adsCalled('Grey parrot')).toMatchObject([{ categoryId: 80, cityId: 101, price: 500, sellerId: ANI }]);
});

test('an ad that moves to another category stays the same ad', async () => {
  const pp = [...market.state().ownAds.values()].find(({ sellerId, list }) => sellerId === ANI && list === 4)?.id;
  const { reply } = await post(form({ info: { pp } }));
  expect(reply?.id).toBe(pp);
  // The reply has the old id, and the ad must also have left `ownAds`; otherwise it would exist
  // twice.
  expect(market.state().ownAds.has(Number(pp))).toBe(false);
});

test('a paid ad is paid from the wallet or a bundle, or refused', async () => {
  // This is the server's own object, not a copy: the changes below set up the test, and the last
  // expectation reads from it what the server has deducted.
  const account = market.state().accounts.get(ANI);
  if (!account) throw new Error('Ani is gone');
  account.wallet.balance = 1500;
  const none = { available: 0, from: 0 };
  const postings = { available: 1, from: 5 };
  account.bundles = [
    { id: 1, categoryId: SERVICES, expires: Date.now() + 60_000, postings, republishes: none, renewals: none },
  ];
  const paid = (purchaseMethod: 1 | 2) => post(form({ step: { categoryId: SERVICES }, purchaseMethod }));
  const refusals = [];
  // The posts run one after another because each depends on what the earlier ones have left. The
  // first two take 1000 from the wallet, 1500 - 1000 = 500, and the bundle's one posting, 1 - 1 =
  // 0. When both methods are tried again, 500 is too little and the bundle is empty, so each
  // brings one error.
  for (const method of [1, 2, 1, 2] as const) refusals.push(readErrors((await paid(method)).reply?.errors).length);
  expect(refusals).toEqual([0, 0, 1, 1]);
  expect(account).toMatchObject({ wallet: { balance: 500 }, bundles: [{ postings: { available: 0 } }] });
});
