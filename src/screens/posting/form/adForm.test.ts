/*
 * Tests the posting form without its screen: a test opens a definition or a draft in a form,
 * changes it, and checks its state or the draft in the store. Endpoints are mocked at `initiate`,
 * either answered at once or held back, so that the test decides the order of the replies. The
 * tests share one store, so the draft is cleared after each of them, and a test that saves a draft
 * signs a person in first.
 */
import { waitFor } from '@testing-library/react';
import type { ItemAddAttribute, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import { AdTypeEnum } from '@/common/enums';
import { store } from '@/store/store';
import { setUserData } from '@/store/userSlice';
import { type ItemDraft, setItemDraftData } from '@/store/itemSlice';
import type { PostingStep } from '../PostingStep';
import { dropDraft, isSameStart, readDraft, saveDraft } from './adDraft';
import { askForTitle } from './askForTitle';
import { chooseBrand } from './choices/chooseBrand';
import { chooseOption } from './choices/chooseOption';
import type { FormValues } from './attributes';
import { type AdFormState, createAdForm } from './createAdForm';
import { openDefinition, openDraft } from './openDefinition';
import { addPhoto } from './photos/uploadPhoto';
import { changeVin, restoreVin } from './vehicle/changeVin';

/**
 * Definitions map labels to ids, while the replies to chain requests list pairs of id and label
 * under the id of the attribute that they limit, such as 18 for `size`.
 */
const engine: ItemAddAttribute = {
  id: 17,
  name: 'engine_type',
  type: 'dropdown',
  data: { Petrol: 1, Electric: 3 },
  chain: ['engine', 'sizes'],
};
const size: ItemAddAttribute = {
  id: 18,
  name: 'engine_size',
  type: 'dropdown',
  data: { '1.6 L': 2, '2.0 L': 3 },
  value: 2,
};
const title: ItemAddAttribute = { id: 60, name: 'title', type: 'text' };
/**
 * With `generateTitle` at 1, `askForTitle` sends requests. The tests about choices and VINs pass
 * empty `_options`, so it returns early there.
 */
const info: ItemAddInfo = {
  _sectionOrder: ['car'],
  _options: { generateTitle: 1 },
  car: { engine, size, title },
};

function openForm(definition = info, step = {}) {
  const form = createAdForm({ categoryId: 12, ...step });
  openDefinition(form, definition);
  return form;
}

/** Mocks the requests; the test answers each one itself. */
function answerByHand(name: 'getChainAttributes' | 'getGeneratedTitle') {
  // Holds one function per request, in the order of sending: `replies[0]` answers the first
  // request, even if it is called last.
  const replies: ((data: unknown) => void)[] = [];
  // The outer function stands for `initiate`, the inner one for the thunk that the store runs when
  // it is dispatched.
  const ask = () => () => new Promise((resolve) => replies.push((data) => resolve({ data })));
  jest.spyOn(postingApi.endpoints[name], 'initiate').mockImplementation(ask as never);
  return replies;
}

/**
 * A timer fires only after the pending promise callbacks, so by then the form has taken in a reply
 * that was just given.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

afterEach(() => {
  jest.restoreAllMocks();
  // A draft left in the shared store would count as the stored one in the next test and could keep
  // its form from being saved.
  store.dispatch(setItemDraftData(null));
});

test('only the last choice limits other options, whichever reply comes last', async () => {
  const form = openForm({ ...info, _options: {} });
  const replies = answerByHand('getChainAttributes');
  chooseOption(form, engine, 3);
  chooseOption(form, engine, 1);
  // This answers the second choice, Petrol. Size 2 is still among the new options, so it stays
  // chosen and only gets its label.
  replies[1]({
    18: [
      [2, '1.6 L'],
      [4, '2.5 L'],
    ],
  });
  await settled();
  // The late reply for Electric has no real option. If it were applied, it would empty the sizes
  // that belong to Petrol.
  replies[0]({ 18: [[-1, '']] });
  await settled();
  expect(form.get().values).toMatchObject({ engine_type: ['Petrol', 1], engine_size: ['1.6 L', 2] });
  expect(form.get().info).toMatchObject({ car: { size: { data: { '1.6 L': 2, '2.5 L': 4 } } } });

  // Now the same empty reply belongs to the last choice, so the options go, and the chosen size
  // with them.
  chooseOption(form, engine, 3);
  replies[2]({ 18: [[-1, '']] });
  await settled();
  expect(form.get().values.engine_size).toEqual(['', '']);
  expect(form.get().info).toMatchObject({ car: { size: { data: {} } } });
});

/** Answers each request at once, always the same. */
const answer = (name: 'getChainAttributes' | 'getChainAttributesVIN' | 'getModelByBrand', data: unknown) =>
  jest.spyOn(postingApi.endpoints[name], 'initiate').mockImplementation((() => async () => ({ data })) as never);

const make: ItemAddAttribute = { id: 14, name: 'make', type: 'dropdown', data: { Toyota: 1, BMW: 2 } };
const vin = 'WVWZZZ1JZXW000003';

test('if a VIN fills in only the brand, its models are loaded to choose from', async () => {
  const form = openForm({ ...info, _options: {}, car: { make } });
  // These models belong to another brand. They must give way to those of BMW, or people would
  // choose from the wrong list.
  form.change({ models: { Corolla: 10 } });
  answer('getChainAttributesVIN', { 14: [2, 'BMW'] });
  answer('getModelByBrand', { X5: 20 });
  changeVin(form, vin);
  await waitFor(() => expect(form.get()).toMatchObject({ filledByVin: ['make'], models: { X5: 20 } }));
});

test('the same brand keeps the model, and only loads models if they never came', async () => {
  const form = openForm({ ...info, _options: {}, car: { make: { ...make, value: 2 } } });
  form.setValues({ model: ['X5', 20] });
  // The first request brings no models, so choosing the same brand again has to ask once more.
  const models = answer('getModelByBrand', undefined);
  chooseBrand(form, make, 2);
  await settled();
  // Spying on an endpoint that is already mocked returns the same mock, so `models` counts the
  // calls before and after this line.
  answer('getModelByBrand', { X5: 20 });
  chooseBrand(form, make, 2);
  await waitFor(() => expect(form.get().models).toEqual({ X5: 20 }));
  // The models are there now, so the count stays at two requests.
  chooseBrand(form, make, 2);
  expect(models).toHaveBeenCalledTimes(2);
  expect(form.get().values.model).toEqual(['X5', 20]);
  // Another brand does clear the model, as X5 isn't one of its models.
  chooseBrand(form, make, 1);
  expect(form.get().values).toMatchObject({ make: ['Toyota', 1], model: 0 });
});

test('an opened ad is locked where its VIN says the same, and can be changed if the request fails', async () => {
  const values = { vin, make: ['BMW', 2], engine_type: ['Petrol', 1], engine_size: ['1.6 L', 2] };
  const form = openForm({ ...info, _options: {}, car: { make, engine, size } });
  form.change({ values });
  // Without an answer nothing is known to come from the VIN, so no row may be locked.
  answer('getChainAttributesVIN', undefined);
  await restoreVin(form);
  expect(form.get().filledByVin).toEqual([]);
  // The brand matches although its id is a string here, so it is locked. The engine differs, 3
  // against 1, so the ad keeps its own value and the row stays open to changes.
  answer('getChainAttributesVIN', { 14: ['2', 'BMW'], 17: [3, 'Electric'] });
  await restoreVin(form);
  expect(form.get()).toMatchObject({ filledByVin: ['make'], values });
});

test('late replies about the car of the last VIN leave alone what was filled in since', async () => {
  // The look-up waits for a pause in typing, and fake timers let the test step through that wait.
  jest.useFakeTimers();
  const form = openForm({ ...info, _options: {}, car: { make, engine, size } });
  form.setValues({ vin, make: ['BMW', 2], model: ['X5', 20], engine_type: ['Petrol', 1] });
  // Marks the brand and engine as filled in by the last VIN, so that a new VIN empties them. The
  // model goes too, though it isn't listed, because it depends on the brand.
  form.change({ filledByVin: ['make', 'engine_type'], lastVin: vin });
  // Emptying the engine also asks for the sizes again. These are the requests whose replies arrive
  // late.
  const reset = answerByHand('getChainAttributes');
  const lookUp = answer('getChainAttributesVIN', { 17: [3, 'Electric'], 18: [3, '2.0 L'] });
  changeVin(form, 'WVWZZZ1JZXW000004');
  expect(form.get().values).toMatchObject({ make: ['', ''], model: ['', ''], engine_type: ['', ''] });
  expect(store.getState().overlay.active).toBe(false);
  await jest.advanceTimersByTimeAsync(500);
  // This reply is about the emptied engine. It lacks size 3, so applying it now would drop the 2.0
  // L that the look-up has just filled in.
  reset[0]({ 18: [[2, '1.6 L']] });
  // `settled` would hang here, as its timer is faked too; advancing by 0 ms runs the promise
  // callbacks instead.
  await jest.advanceTimersByTimeAsync(0);
  expect(form.get().values).toMatchObject({ engine_type: ['Electric', 3], engine_size: ['2.0 L', 3] });

  // A VIN that people change during its look-up fills in nothing.
  changeVin(form, vin);
  // The synchronous call starts the look-up but runs no promise callbacks, so the VIN changes
  // before the answer is taken in.
  jest.advanceTimersByTime(500);
  changeVin(form, 'W');
  await jest.advanceTimersByTimeAsync(0);
  expect(lookUp).toHaveBeenCalledTimes(2);
  expect(form.get().values).toMatchObject({ vin: 'W', engine_type: ['', ''] });
  // People choose a size while the request for the emptied engine is still open; its reply may
  // update the options but not undo the choice.
  form.setValues({ engine_size: ['1.6 L', 2] });
  reset[1]({
    18: [
      [2, '1.6 L'],
      [3, '2.0 L'],
    ],
  });
  await jest.advanceTimersByTimeAsync(0);
  expect(form.get().values.engine_size).toEqual(['1.6 L', 2]);
  // Later tests wait with `settled`, which needs the real timer.
  jest.useRealTimers();
});

test('a proposed title replaces the previous proposal, but never a title typed meanwhile', async () => {
  const form = openForm();
  const replies = answerByHand('getGeneratedTitle');
  // The form opened without a title, so only the proposal is requested, not the check of where the
  // title came from.
  askForTitle(form);
  replies[0]({ title: 'Petrol car' });
  await settled();
  expect(form.get().values.title).toBe('Petrol car');
  // In the first round the title is still the server's own, but "No" is refused for having only
  // two characters. In the second, "My car" differs from `madeTitle`, so it counts as written by
  // people.
  for (const [typed, proposed] of [
    ['Petrol car', 'No'],
    ['My car', 'Electric car'],
  ]) {
    askForTitle(form);
    form.setValues({ title: typed });
    replies.at(-1)?.({ title: proposed });
    await settled();
    expect(form.get().values.title).toBe(typed);
  }
});

test('a title that the form opened with is replaced only if the server had made it', async () => {
  const replies = answerByHand('getGeneratedTitle');
  // The title carries an invisible mark, while the values expected below don't: it has to be gone
  // once the form is open.
  const opened = { ...title, value: 'Petrol car\u200B' };
  // The server is asked what it would have proposed for the opening values. Only the same title
  // proves that it made this one; another title, or no answer, leaves it in place.
  for (const [proposedThen, shown] of [
    ['Petrol car', 'Electric car'],
    ['Car', 'Petrol car'],
    [undefined, 'Petrol car'],
  ]) {
    const form = openForm({ ...info, car: { engine, size, title: opened } });
    form.setValues({ engine_type: ['Electric', 3] });
    askForTitle(form);
    // `askForTitle` sends two requests: first the one for the current values, then the one for the
    // opening values. Hence -2 is the new proposal and -1 the old one.
    replies.at(-2)?.({ title: 'Electric car' });
    replies.at(-1)?.(proposedThen && { title: proposedThen });
    await settled();
    expect(form.get().values.title).toBe(shown);
  }
});

/**
 * The text has to go through `setValues` before saving, since `saveDraft` ignores a form without
 * entries.
 */
const typeInto = (form: ReturnType<typeof openForm>, text: string) => {
  form.setValues({ title: text });
  saveDraft(form);
};

test('only a form with entries replaces the draft, and only its own form deletes it', () => {
  // Without a person's id `saveDraft` returns early, and nothing would be stored.
  store.dispatch(setUserData({ userToken: 'first', id: 5 }));
  const kept = () => readDraft()?.formValues?.title;
  const first = openForm();
  typeInto(first, 'Bicycle');

  // The title comes from the server and nobody has entered anything, so neither saving nor
  // dropping this form touches the stored draft.
  const looking = openForm({ ...info, car: { engine, size, title: { ...title, value: 'For you' } } });
  saveDraft(looking);
  dropDraft(looking);
  const choosing = openForm();
  // A single choice without a text or price is below the three rows that a draft needs.
  choosing.setValues({ engine_type: ['Petrol', 1] });
  saveDraft(choosing);
  // With an `editId` the changes are kept elsewhere, not in the one place for a new ad.
  typeInto(openForm(info, { editId: 5, mode: AdTypeEnum.ACTIVE }), 'On sale');
  expect(kept()).toBe('Bicycle');

  typeInto(looking, 'Scooter');
  // The stored draft is now that of `looking`, so dropping the first form must leave it alone.
  dropDraft(first);
  expect(kept()).toBe('Scooter');
  dropDraft(looking);
  expect(kept()).toBeUndefined();
});

const rows = ['location', 'rooms', 'area', 'floor', 'currency', 'model'];
/**
 * `currency` replaces the plain row of the same name and opens with 1, so a form value of 1
 * doesn't count as an entry.
 */
const flat: ItemAddInfo = {
  _sectionOrder: ['flat'],
  flat: {
    ...Object.fromEntries(rows.map((name) => [name, { name, type: 'number' }])),
    currency: { name: 'currency', type: 'number', value: 1 },
    title,
    price: { name: 'price', type: 'price' },
  },
};

// Rows count only if people filled them in. In the emptied case `floor` is blank and `currency`
// unchanged, which leaves two of the three needed; the model from the VIN and the server's title
// are left out likewise.
test.each<[string, FormValues, Partial<AdFormState>, string]>([
  ['two rows', { rooms: 3, area: 50 }, {}, 'nothing'],
  ['three rows', { rooms: 3, area: 50, floor: 2 }, {}, 'all'],
  ['a price', { price: '500' }, {}, 'all'],
  [
    'a row that was emptied, and one as the server had filled it in',
    { rooms: 3, area: 5, floor: '', currency: 1 },
    {},
    'nothing',
  ],
  ['what a VIN filled in', { rooms: 3, area: 50, model: ['X5', 20] }, { filledByVin: ['model'] }, 'nothing'],
  ['a title made by the server', { rooms: 3, title: 'Flat, 3 rooms' }, { madeTitle: 'Flat, 3 rooms' }, 'nothing'],
])('what is kept of a form with %s', (_, values, made, kept) => {
  store.dispatch(setUserData({ userToken: 'first', id: 5 }));
  const form = openForm(flat);
  form.setValues(values);
  form.change(made);
  saveDraft(form);
  // A kept draft holds all values of the form, also those that didn't count as entries.
  expect(readDraft()?.formValues).toEqual(kept === 'all' ? form.get().values : undefined);
});

test('a few rows replace only a draft that isn’t longer; the same form always replaces its own', () => {
  store.dispatch(setUserData({ userToken: 'first', id: 5 }));
  const fill = (form: ReturnType<typeof openForm>, values: FormValues) => {
    form.setValues(values);
    saveDraft(form);
    return readDraft()?.formValues;
  };
  const [long, looking] = [openForm(flat), openForm(flat)];
  fill(long, { location: 301, rooms: 3, area: 50, floor: 2 });
  // Three rows are enough for an empty place, but the stored draft has four, so it stays.
  expect(fill(looking, { rooms: 1, area: 1, floor: 1 })).toMatchObject({ rooms: 3 });
  // Only location and rooms are left, yet the form may save, because the stored draft is the very
  // object that it saved before.
  expect(fill(long, { area: '', floor: '' })).toMatchObject({ rooms: 3, area: '' });
  // The stored draft now has two entries, so the three rows of the other form suffice to replace
  // it.
  expect(fill(looking, {})).toMatchObject({ rooms: 1 });
});

// Steps are compared as strings, so 2 equals "2", and a missing value equals only another missing
// or empty one.
test.each<[string, Partial<ItemDraft>, Partial<PostingStep>, ItemAddInfo, boolean]>([
  ['the same steps', { type: 2, adSubType: 11 }, { type: '2', adSubType: 11 }, {}, true],
  ['another type', { adType: 1 }, { adType: 2 }, {}, false],
  ['a type that the draft lacks', {}, { adSubType: 11 }, {}, false],
  ['another category', { categoryId: 13 }, {}, {}, false],
  ['an ad that is corrected', {}, {}, { pp: 8 }, false],
  ['an ad that is edited', {}, { editId: 8 }, {}, false],
  ['the draft of a correction', { data: { pp: 8 } }, {}, {}, false],
  ['the same correction', { data: { pp: 8 } }, {}, { pp: '8' }, true],
])('whether the draft is continued: %s', (_, draft, step, definition, isSameAd) => {
  expect(isSameStart({ categoryId: 12, ...draft }, { categoryId: 12, ...step }, definition)).toBe(isSameAd);
});

test('a continued draft keeps its own options, but has the latest payment terms and no photos', () => {
  const form = createAdForm({ categoryId: 12 });
  const photos: ItemAddAttribute = { name: 'photos', type: 'photos', value: [{ id: 1, url: 'a.jpg' }] };
  const draft = {
    data: { ...info, photos: { photos }, purchaseMethod: 2 } as const,
    formValues: { title: 'Bicycle' },
    purchaseMethod: 2,
  } as const;
  // The fresh definition has an empty `car`, which must not replace the draft's options; only its
  // payment terms are taken over.
  openDraft(form, draft, { car: {}, paid_info: { cost: 500 }, purchaseMethod: 1 });
  expect(form.get()).toMatchObject({
    info: { car: info.car, paid_info: { cost: 500 } },
    purchaseMethod: 1,
    photos: [],
  });
});

test('a draft of an earlier version gets its form’s id and the new price as soon as people continue it', () => {
  store.dispatch(setUserData({ userToken: 'first', id: 5 }));
  const form = createAdForm({ categoryId: 12, adPrice: 900 });
  // The draft has no id and an old price. Opening it writes both back to the store, without a call
  // of `saveDraft`.
  openDraft(form, { person: 5, adPrice: 500, data: info, formValues: { title: 'Bicycle' } });
  expect(readDraft()).toMatchObject({ id: form.get().id, adPrice: 900, formValues: { title: 'Bicycle' } });
});

test('the correction of a rejected ad doesn’t overwrite another unfinished ad', () => {
  store.dispatch(setUserData({ userToken: 'first', id: 5 }));
  typeInto(openForm({ ...info, pp: 8 }), 'Coat');
  // The ids 8 and "8" mean the same rejected ad, so the second form may replace the draft of the
  // first.
  typeInto(openForm({ ...info, pp: '8' }), 'Warm coat');
  expect(readDraft()?.formValues?.title).toBe('Warm coat');
  typeInto(openForm(), 'Bicycle');
  // The stored draft has no `pp`, so it belongs to another ad and the correction isn't stored,
  // although it has a title.
  typeInto(openForm({ ...info, pp: 8 }), 'Coat');
  expect(readDraft()?.formValues?.title).toBe('Bicycle');
});

test('a draft is restored completely', () => {
  store.dispatch(setUserData({ userToken: 'first', id: 5 }));
  const step = { type: 2, adType: 1, adPrice: 500 };
  const form = openForm({ ...info, pp: 8, purchaseMethod: 1 }, step);
  form.setValues({ title: 'Bicycle', engine_type: ['Petrol', 1] });
  saveDraft(form);

  // The round trip through JSON shows that the draft survives being written out as text, with
  // nothing that depends on shared objects.
  const draft = JSON.parse(JSON.stringify(readDraft()));
  const next = createAdForm({ categoryId: 12, ...step });
  openDraft(next, draft);
  expect(next.get()).toMatchObject({
    values: { title: 'Bicycle', engine_type: ['Petrol', 1], engine_size: ['1.6 L', 2] },
    info: { pp: 8 },
    purchaseMethod: 1,
  });
});

test("after the preview, the photos are those of the server's copy and those uploaded since", () => {
  const form = openForm();
  const sent = [{ uri: 'a', name: 'up1' }];
  const late = { uri: 'b', name: 'up2' };
  // `copied` records what went into the server's copy. `late` isn't in it, so it has to stay
  // behind the photos that the server returns.
  form.change({ dp: 31, copied: { values: {}, photos: sent }, photos: [...sent, late], removedPhotoIds: [7] });
  const photos: ItemAddAttribute = { name: 'photos', type: 'photos', value: [{ id: 1, url: 'a.jpg' }] };
  const copy = { ...info, photos: { photos } };
  openDefinition(form, copy);
  const held = [{ uri: 'a.jpg', id: 1 }, late];
  expect(form.get()).toMatchObject({ photos: held, removedPhotoIds: [], copied: undefined });
  // After a change of language, the photos stay.
  openDefinition(form, copy);
  // The first opening cleared `copied`, so the second one doesn't take the photos from the
  // definition again.
  expect(form.get().photos).toEqual(held);
});

test('photos stay in the order in which they were picked, behind those of the ad', () => {
  const form = openForm();
  form.change({ photos: [{ uri: 'old', id: 1 }] });
  // The uploads never finish, so no reply changes the photos while their order is checked.
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  // Many photos picked together are still being resized when the next ones arrive.
  for (const [uri, pick] of [
    ['a', 1],
    ['c', 2],
    ['d', 2],
    ['b', 1],
  ] as const)
    addPhoto(form, uri, pick);
  // "b" arrives last but belongs to the first pick, so it goes before "c" and "d"; the ad's own
  // photo stays in front.
  expect(form.get().photos.map(({ uri }) => uri)).toEqual(['old', 'a', 'b', 'c', 'd']);
});
