/*
 * Checks the rules of the renewal sheet on small forms: what can be chosen, when renewing is
 * allowed, and which price and dates show. `form` builds a server reply and `choice` wraps it in
 * what people have picked, so each case states only what differs from the defaults.
 */
import type { ItemRenewForm } from '@/api/endpoints/ItemRenewForm';
import { canRenew, getTerms, hasTerms, needsUpgrade, readRenewChoices } from './renewRules';

const repeat = { data: { Never: 0, Weekly: 1 } };
/**
 * The keys give the range and `value` the proposal. Integer keys are listed in ascending order, so
 * the first is the fewest and the last the most.
 */
const counts = { data: { 1: 1, 2: 2, 3: 3 }, value: 3 };
/**
 * An entry "0" under key 0 marks a form without a choice of number.
 */
const none = { data: { 0: '0' }, value: 0 };

/**
 * `infoData` is spread last, so an explicit `bundle: undefined` takes the default bundle away.
 */
const form = (infoData: ItemRenewForm['infoData'], renew_count?: object): ItemRenewForm => ({
  formData: { 0: { repeat, ...(renew_count && { renew_count }) } },
  infoData: { price: 300, bundle: { available: 2, from: 5 }, ...infoData },
});
const choice = (offered: ItemRenewForm, more: object = {}) => ({
  form: offered,
  position: 0,
  isForIndividual: false,
  ...more,
});

/**
 * In seconds, like the server's dates, and 1000 of them ahead.
 */
const soon = Date.now() / 1000 + 1000;
/**
 * Meets each condition in `hasTerms` for an ad about to end; a case that changes one of them makes
 * the terms show again.
 */
const ending = {
  republishText: 'It ends',
  expirationDate: soon,
  autorenewDates: [1_800_000_000],
  isRenewed: 1,
};

test.each([
  ['a number to choose', counts, { countRange: { minValue: 1, maxValue: 3 }, hasNoCount: false, proposedCount: '3' }],
  ['a term too short for that', none, { countRange: undefined, hasNoCount: true, proposedCount: undefined }],
  ['no number at all', undefined, { countRange: undefined, hasNoCount: false, proposedCount: undefined }],
])('reads %s', (_, row, expected) => {
  expect(readRenewChoices(form({}, row))).toMatchObject({ ...expected, repeatLabels: ['Never', 'Weekly'] });
});

// The bundle has 2 renewals left: a count of 2 fits, 3 doesn't. Without a count the comparison is
// with NaN and never true, so only an empty bundle is refused.
test.each([
  ['once', choice(form({})), true],
  ['without the number that is asked for', choice(form({}, counts)), false],
  ['with it', choice(form({}, counts), { count: '2' }), true],
  ['more often than the bundle allows', choice(form({}, counts), { count: '3' }), false],
  ['where there is no number to choose', choice(form({}, none)), true],
  ['from a used bundle', choice(form({ bundle: { available: 0 } })), false],
  ['from a used bundle, for nothing', choice(form({ price: 0, bundle: { available: 0 } })), true],
  ['automatically, for an individual’s account', choice(form({ isUserIndividiual: 1 }), { position: 1 }), false],
])('an ad can be renewed %s', (_, chosen, expected) => {
  expect(canRenew(chosen, true)).toBe(expected);
});

test('a used bundle doesn’t keep the wallet from paying', () => {
  expect(canRenew(choice(form({ bundle: { available: 0 } })), false)).toBe(true);
});

// 200,000 seconds before `soon` is more than the day (86,400 seconds) for which an ended ad still
// counts as ending.
test.each([
  ['a renewal', choice(form({})), true],
  ['one without a bundle record', choice(form({ bundle: undefined })), false],
  ['an ad about to end', choice(form(ending)), false],
  ['one that ended days ago', choice(form({ ...ending, expirationDate: soon - 200_000 })), true],
  ['one that is paid', choice(form({ ...ending, paidRenewTexts: ['x'] })), true],
])('price and dates show for %s', (_, chosen, expected) => {
  expect(hasTerms(chosen)).toBe(expected);
});

test('no upgrade is needed if the app itself knows that the account is an individual’s', () => {
  const chosen = { position: 1, form: form({ isUserIndividiual: 1 }) };
  expect(needsUpgrade({ ...chosen, isForIndividual: true })).toBe(false);
  expect(needsUpgrade({ ...chosen, isForIndividual: false })).toBe(true);
});

// The dates are local midnights, so the formatted day is the same in every time zone. One applied
// renewal makes only the first date past; with no count chosen, the three dates give the count of
// 3. A next renewal hides the last date, and an ad not yet renewed has no first one.
test('past and future renewal dates are told apart', () => {
  const dates = [15, 16, 17].map((day) => +new Date(2027, 0, day) / 1000);
  const renewed = { autorenewDates: dates, appliedAutorenewsCount: 1, isRenewed: 1 };
  const terms = getTerms(choice(form(renewed)));
  expect(terms.autorenewDates?.map(({ isPast }) => isPast)).toEqual([true, false, false]);
  expect(terms).toMatchObject({ selectedRenewalsCount: 3, firstRenewal: dates[0], lastRenewal: '17.01.2027' });
  expect(getTerms(choice(form({ ...renewed, nextRenewTimestamp: dates[1] }))).lastRenewal).toBe('');
  expect(getTerms(choice(form({ autorenewDates: dates }))).firstRenewal).toBeUndefined();
});
