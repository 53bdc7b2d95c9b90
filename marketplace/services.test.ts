/*
 * Checks services by calling their methods directly, without HTTP, through `askService`. The tests
 * share one state and change it: hours, a name, contacts and pictures stay changed for the tests
 * after them. They use different accounts for most of this, but a new test must not count on
 * untouched seed data.
 */
import { askService } from '../test/askService';
import { type Call, type Part, same } from './common/call';
import { createState } from './seed/createState';

const state = createState();
const BUSINESS = 3;

/** The reply of a method to the business, in English. */
const ask = (method: string, query?: Call['query'], parts?: Part[]) =>
  askService(method, { state, userId: BUSINESS, query, parts });

// Each word must match the start of a word in the title, so `ordless` finds nothing, and all words
// must match, so `drill sofa` doesn't either. Their order is free, and a term in Russian or
// Armenian still gives the English label.
test.each([
  // Ararat is also a region, but ads there aren't suggested: only titles count.
  ['ararat', ['Ararat Auto']],
  ['drill cord', ['Cordless drill']],
  ['дрель', ['Cordless drill']],
  ['գայլ', ['Cordless drill']],
  ['tavra city', ['Tavra City']],
  ['city tavra 2009', ['Tavra City, 2009']],
  ['ordless', []],
  ['drill sofa', []],
])('for "%s" the suggestions are %j', (term, names) => {
  const rows = ask('Search/autocomplete', { term }) as { type: number; label: string }[];
  expect(rows.filter(({ type }) => type !== 1).map(({ label }) => label)).toEqual(names);
});

// The first pair closes after midnight, and the second has midnight at both ends, where a value of
// 0 would be easiest to produce.
test.each([
  ['16:00', '03:00'],
  ['00:00', '00:00'],
  ['06:30', '23:30'],
])('opening hours from %s to %s are kept as they were chosen', (from, to) => {
  const form = () =>
    (ask('User/getBusinessHoursForm') as { section1: { hours: Record<string, Record<string, unknown>> } }).section1
      .hours;
  const { hours_from: opening, hours_to: closing } = form();
  // The form's options map a written time to the value that stands for it, so the test sends what
  // the app would.
  const chosen = [opening[from], closing[to]];
  // Gives `hours[0][6]` = 1, `hours[1][6]` = the opening and `hours[2][6]` = the closing value.
  // Day 6 is the only one sent, and afterwards the form holds no other.
  const parts = [1, ...chosen].map((value, part) => ({ name: `hours[${part}][6]`, value: String(value) }));
  ask('User/getBusinessHoursForm', {}, parts);
  // The app takes 0 for no time.
  expect(chosen).not.toContain(0);
  expect(form().value).toEqual({ 6: chosen });
  expect(ask('User/getBusinessHours', { id: String(BUSINESS) })).toMatchObject({ list: { 6: { from, to } } });
});

test('a seller’s ads are sorted in all ways that their filters offer, and in no other', () => {
  const sorted = (c: string, srt: string) =>
    ask('User/getInfo', { id: String(BUSINESS), c, srt }) as {
      list: { id: number }[];
      order: { data: object };
      filters: { filters: { sort_by: { data: object }[] } };
    };
  const { list, order, filters } = sorted('12', '5');
  expect(order.data).toMatchObject({ 'Lowest mileage': 5 });
  expect(order.data).toEqual(filters.filters.sort_by[0].data);
  // Shows that order 5 has an effect on cars; otherwise the last check would pass even if 5 were
  // ignored everywhere.
  expect(list).not.toEqual(sorted('12', '3').list);
  // Vehicles as a whole have no such order; it is left over from cars.
  expect(sorted('10', '5').list).toEqual(sorted('10', '3').list);
});

test('only people without a name are asked for one, and it is shown with their first message', () => {
  const asNarek = (method: string, query: Call['query'], body?: Call['body']) =>
    askService(method, { state, userId: 4, query, body });
  const toAram = { id: '0', uid: '2' };
  // `toEqual` allows no further field, so a person with a name isn't asked for one.
  expect(asNarek('Message/getSendForm', toAram)).toEqual({ 0: { your_message: expect.anything() } });
  // From here on, account 4 has no name in the shared state.
  Object.assign(state.accounts.get(4) ?? {}, { name: same('') });
  expect(asNarek('Message/getSendForm', toAram)).toMatchObject({ 0: { your_name: { label: 'Your name' } } });
  asNarek('Message/send', toAram, { your_name: 'Narek H.', your_message: 'Are you at home today?' });
  // The message has just started a conversation, which is the last in the list.
  const { sid = '' } = state.conversations.at(-1) ?? {};
  expect(asNarek('Message/getInfo', { sid })).toMatchObject({ list: [{ info: ['Name: Narek H.'] }] });
});

test('ads that showed only a deleted number show the remaining one', () => {
  const seller = state.accounts.get(1);
  const [known] = seller?.contacts ?? [];
  // One ad names its number itself; the other stays as it was seeded.
  const [asked, unasked] = [...state.ads.values()].filter(({ sellerId }) => sellerId === 1);
  asked.form.values['contacts[]'] = [String(known.id)];
  // The added number isn't meant for ads (`isOnAds: false`), so it can appear there only as a
  // replacement. It is added before the deletion, so that one remains.
  seller?.contacts.push({ ...known, id: 77, contact: '77 12-34-56', isOnAds: false });
  askService('User/deleteContact', { state, userId: 1, query: { id: String(known.id) } });
  // Arrays must agree in length here, so the deleted number may not be listed beside the new one.
  for (const { id } of [asked, unasked]) {
    expect(askService('Item/getInfo', { state, query: { id: String(id) } })).toMatchObject({
      callList: [{ phone: '+37477123456' }],
    });
  }
});

/**
 * Just ten bytes, which suffice because the beginning of a file decides, not whether it can be
 * drawn.
 */
const jpeg = Buffer.from('ffd8ffe000104a464946', 'hex');
const drawing = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"></svg>');
test.each([
  ['an ad', 'User/uploadItemImage', 'image', [jpeg]],
  ['a profile', 'User/saveSettings', 'avatar', [jpeg]],
  // Forms send an unchanged picture back, which may be one that the marketplace generated.
  ['a form', 'User/getBusinessPageForm', '__upload__logo', [jpeg, drawing]],
])('%s takes nothing but pictures', (_, method, name, pictures) => {
  const isTaken = (bytes: Buffer) => {
    // Each file claims to be a JPEG, so only its content can tell them apart.
    const reply = ask(method, {}, [{ name, type: 'image/jpeg', bytes }]);
    return !JSON.stringify(reply).includes('This file isn’t a picture');
  };
  expect([jpeg, drawing, Buffer.from('My holidays')].filter(isTaken)).toEqual(pictures);
});
