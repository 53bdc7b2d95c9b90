/*
 * Checks what becomes of the changes to a draft that this phone has kept, once the draft is opened
 * again. `change` edits a form and saves it; `openDraftOf` then opens another form with what the
 * server has by that time and lets `restoreChanges` add the kept changes. The forms hand these
 * over through the store, where `kept` looks them up.
 */
import type { ItemAddAttribute, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { AdTypeEnum } from '@/common/enums';
import { deleteDraftItem, setDraftItemsData } from '@/store/myItemsListSlice';
import { store } from '@/store/store';
import { resetUserData, setUserData } from '@/store/userSlice';
import { dropDraft, saveDraft } from './adDraft';
import type { FormValues } from './attributes';
import { createAdForm } from './createAdForm';
import { restoreChanges } from './draftChanges';
import { openDefinition } from './openDefinition';
import { addCar } from './vehicle/compatibleCars';

/**
 * The id 0 is an ordinary choice here: in one case below, the server goes from 1 to 0.
 */
const currency: ItemAddAttribute = { name: 'currency', type: 'dropdown', data: { '֏': 0, $: 1 } };
const color: ItemAddAttribute = { name: 'color', type: 'dropdown', data: { Red: 1, Blue: 2 } };
const extras: ItemAddAttribute = { name: 'extras', type: 'multicheck', multivalue: 1, data: { Balcony: 9, Lift: 10 } };

/** The form's definition, filled with what the server has of the draft. */
const definitionOf = (held: FormValues, photoIds = [1, 2]): ItemAddInfo => {
  const rows: ItemAddAttribute[] = [
    { name: 'title', type: 'text' },
    { name: 'price', type: 'price' },
    currency,
    color,
    extras,
    { name: 'cars', type: 'carpartscompat' },
    { name: 'photos', type: 'photos', value: photoIds.map((id) => ({ id, url: `${id}.jpg` })) },
  ];
  // A row's own `value` wins because the row is spread last: the photos keep theirs, while the
  // other rows take what `held` has.
  const filled = rows.map((row) => [row.name, { value: held[row.name], ...row }]);
  return { _sectionOrder: ['all'], all: Object.fromEntries(filled) };
};

/**
 * What the server has when a change is made. Tests alter single values of it to act as a later
 * state of the server.
 */
const onServer = { title: 'Flat', price: 100, currency: 1, color: 1, extras: ['9'] };

/**
 * The definition comes first, so that `restoreChanges` finds the server's present values in the
 * form.
 */
function openDraftOf(held: FormValues, photoIds?: number[]) {
  const form = createAdForm({ categoryId: 12, editId: 31, mode: AdTypeEnum.DRAFT });
  openDefinition(form, definitionOf(held, photoIds));
  restoreChanges(form);
  return form;
}

/**
 * The default form is opened anew at each call, so a second `change` starts from what the first
 * one has kept.
 */
function change(values: FormValues, form = openDraftOf(onServer)) {
  form.setValues(values);
  saveDraft(form);
  return form;
}

const kept = () => store.getState().outbox.unsent['draft 31'];

beforeEach(() => store.dispatch(setUserData({ userToken: 'first', id: 5, language: 'en' })));
afterEach(() => store.dispatch(resetUserData()));

// The columns are the name, the change made here, what the server has changed meanwhile and the
// values shown. Rows are judged one by one: if the server's price went from 100 to 80, the kept 90
// gives way, but the title is still restored. A price also depends on its currency, as 90 would
// mean another amount in a different one.
test.each<[string, FormValues, FormValues, FormValues]>([
  ['is back', { title: 'Big flat', color: ['Blue', 2] }, {}, { title: 'Big flat', color: ['Blue', 2] }],
  [
    'is back if the server only sends numbers as texts',
    { price: '90' },
    { price: '100', currency: '1' },
    { price: '90' },
  ],
  [
    'gives way to a later one from another phone',
    { title: 'Big flat', price: '90' },
    { price: 80 },
    { title: 'Big flat', price: 80 },
  ],
  ['gives way if the amount has another currency now', { price: '90' }, { currency: 0 }, { price: 100 }],
  ['can be an emptied row', { title: '', extras: [] }, {}, { title: '', extras: [] }],
])('a change to a draft %s', (_, changed, onServerNow, shown) => {
  change(changed);
  expect(openDraftOf({ ...onServer, ...onServerNow }).get().values).toMatchObject(shown);
});

test('the cars that a part fits come back with their names', () => {
  const form = openDraftOf(onServer);
  form.change(addCar('cars', [2, 22, 222], ['Norde', 'N5', 'II']));
  saveDraft(form);
  // The value holds only the ids. The definition opened here has no names for them, so these must
  // come from the kept changes.
  const { values, info } = openDraftOf(onServer).get();
  expect(values.cars).toBe('2:22:222');
  expect(info).toMatchObject({ all: { cars: { valueStringList: [['Norde', 'N5', 'II']] } } });
});

test('a deleted photo stays deleted, and later ones stay', () => {
  const form = openDraftOf(onServer);
  const { photos } = form.get();
  // Unlike `setValues`, `change` doesn't set `hasEntries` by itself.
  form.change({ photos: photos.slice(1), removedPhotoIds: [1], hasEntries: true });
  saveDraft(form);
  expect(openDraftOf(onServer, [1, 2, 3]).get()).toMatchObject({
    photos: [{ id: 2 }, { id: 3 }],
    removedPhotoIds: [1],
  });
  // The server no longer has photo 1, so there is nothing left to remove and nothing to keep.
  expect(openDraftOf(onServer, [2]).get().removedPhotoIds).toEqual([]);
  expect(kept()).toBeUndefined();
});

test('a written title is back after a change of language, although the server has translated its own', () => {
  change({ title: 'Big flat', price: '90' });
  store.dispatch(setUserData({ language: 'ru' }));
  // Both values differ from what the server had before, yet only the price counts as changed
  // elsewhere: its 80 wins over the kept 90.
  const now = { ...onServer, title: 'Квартира', price: 80 };
  expect(openDraftOf(now).get().values).toMatchObject({ title: 'Big flat', price: 80 });
});

test('a late answer about sent changes removes only those', () => {
  const sent = change({ title: 'Big flat' });
  const reopened = change({ title: 'Very big flat' });
  // By now the kept changes are those of the second form, so the first one must not remove them.
  dropDraft(sent);
  expect(kept()).toBeDefined();
  dropDraft(reopened);
  expect(kept()).toBeUndefined();
});

/**
 * Draft 31 isn't in this list. With a count of 1 the list is whole, so the draft is gone; with 2
 * it may be on a later page.
 */
const list = [{ id: 30 }];
const adCounts = { active: 0, inactive: 0, pending: 0, rejected: 0, draft: 1 };

// Each event is a function, so that it happens only after the test has kept a change. The first
// one reopens the draft with the restored title and sets it back to the server's.
test.each([
  ['are gone once the row is as before', () => change({ title: 'Flat' }), false],
  ['are gone with the draft', () => store.dispatch(deleteDraftItem({ id: 31 })), false],
  [
    'are gone if the draft is missing in the whole list',
    () => store.dispatch(setDraftItemsData({ list, adCounts })),
    false,
  ],
  [
    'stay if the list has more pages',
    () => store.dispatch(setDraftItemsData({ list, adCounts: { ...adCounts, draft: 2 } })),
    true,
  ],
])('the kept changes %s', (_, happen, areLeft) => {
  change({ title: 'Big flat' });
  happen();
  expect(!!kept()).toBe(areLeft);
});
