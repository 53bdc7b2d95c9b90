/*
 * Posts ads to the test app's market in two stages, as posting does: the first stage returns an
 * id, and the final stage sends it back with the rest. The helpers build a filled form, send its
 * parts and run both stages; the tests then compare the replies with the ads, accounts and bundles
 * that the market holds.
 */
import { startTestApp } from '../../../test/startTestApp';
import { postingApi } from '@/api/endpoints/posting';
import { readErrors } from '@/api/readErrors';
import { setUserData } from '@/store/userSlice';
import { type FilledForm, finalParts, firstStageParts, type SubmitPart, toFormData } from './submitParts';

const ANI = 1;
const SERVICES = 70;

const { market, store } = startTestApp();

// Sets the user's token before each test; the ads posted after that are expected to belong to ANI.
beforeEach(() => {
  store.dispatch(setUserData({ userToken: 't' }));
});
/**
 * Replaces whole entries, not single fields: a test that passes values has to give the title,
 * location and price itself.
 */
const form = (more: Partial<FilledForm> = {}): FilledForm => ({
  step: { categoryId: 80 },
  values: { title: 'Grey parrot', location: ['Kentron', 101], price: '500' },
  multiValueNames: [],
  photos: [],
  removedPhotoIds: [],
  ...more,
});

async function send(parts: SubmitPart[]) {
  const { itemAddSubmit } = postingApi.endpoints;
  const { data } = await store.dispatch(itemAddSubmit.initiate({ body: toFormData(parts) }));
  return data;
}

/**
 * Returns the final parts as well, so that a test can send the very same ones again.
 */
async function post(filled: FilledForm) {
  const dp = (await send(firstStageParts(filled)))?.id;
  const parts = finalParts({ ...filled, dp });
  return { dp, parts, reply: await send(parts) };
}

const adsCalled = (title: string) => [...market.state().ads.values()].filter((ad) => ad.title[0] === title);

// The first stage alone must put nothing on sale. Sending the final parts twice must give one
// error and still leave a single ad.
test('an ad is on sale after its final stage, and only once', async () => {
  await send(firstStageParts(form()));
  expect(adsCalled('Grey parrot')).toHaveLength(0);
  const { parts, reply } = await post(form());
  expect(reply).toMatchObject({ icon: 'added', title: 'Ձեր հայտարարությունը տեղադրված է' });
  expect(readErrors((await send(parts))?.errors)).toHaveLength(1);
  expect(adsCalled('Grey parrot')).toMatchObject([{ categoryId: 80, cityId: 101, price: 500, sellerId: ANI }]);
});

test('an ad that moves to another category stays the same ad', async () => {
  // Takes an ad that ANI already has in the market; its id goes into the form as pp and must come
  // back as the id of the posted ad.
  const pp = [...market.state().ownAds.values()].find(({ sellerId, list }) => sellerId === ANI && list === 4)?.id;
  const { reply } = await post(form({ info: { pp } }));
  expect(reply?.id).toBe(pp);
  expect(market.state().ownAds.has(Number(pp))).toBe(false);
});

test('a paid place is taken from the wallet or out of a bundle, or the ad is refused', async () => {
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
  // Posts one after another, since each uses up what a later one needs. The first takes 1000 of
  // the 1500 in the wallet and the second the bundle's only place; the third finds just 500 and
  // the fourth an empty bundle, so both are refused.
  for (const method of [1, 2, 1, 2] as const) refusals.push(readErrors((await paid(method)).reply?.errors).length);
  expect(refusals).toEqual([0, 0, 1, 1]);
  expect(account).toMatchObject({ wallet: { balance: 500 }, bundles: [{ postings: { available: 0 } }] });
});
