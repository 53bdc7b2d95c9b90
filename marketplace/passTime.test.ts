/*
 * Tests what the passing of days does to ads, drafts, plans, prices and dates. Each test gets a
 * new state at a fixed moment, moves the fake clock with goTo, which also lets the marketplace
 * catch up, and then asks the services as a person would. Tests also change accounts and ads in
 * the state directly, to set up ages and ends that would otherwise take many steps.
 */
import { askService } from '../test/askService';
import { lists } from './ads/ownAds';
import { findPromotion } from './ads/promotion';
import { type Call, same } from './common/call';
import type { Account, State } from './common/state';
import { DAY, DAY_IN_MS } from './common/time';
import { passTime } from './passTime';
import { createState } from './seed/createState';

/**
 * All days in these tests count from this moment, which is 14:00 in Armenia.
 */
const began = Date.parse('2026-12-20T10:00:00Z');
const [ANI, ARAM, AUTO] = [1, 2, 3];
let state: State;

beforeEach(() => {
  // The clock must be set before the state is created, so that both begin at the same moment.
  jest.useFakeTimers({ now: began });
  state = createState();
});
afterEach(() => jest.useRealTimers());

/**
 * Ads and notifications keep their times in seconds, while plans and places on the homepage end at
 * a time in milliseconds.
 */
const inSeconds = (days: number) => began / 1000 + days * DAY;

/**
 * Days count from the start, not from the last call, and may be fractions. However long the leap,
 * passTime runs once.
 */
function goTo(days: number) {
  jest.setSystemTime(began + days * DAY_IN_MS);
  passTime(state);
}

/** The marketplace's reply to a person. */
const ask = (userId: number, method: string, body: Call['body'] = {}, query?: Call['query']) =>
  askService(method, { state, userId, body, query });

/**
 * This is the account in the state itself, so changes to it take effect at once.
 */
const accountOf = (id: number) => state.accounts.get(id) as Account;

/** The notifications since the marketplace started, with their day; the oldest first. */
const notificationsOf = (id: number) =>
  accountOf(id)
    .notifications.filter(({ time }) => time > inSeconds(0))
    .map(({ time, action, adId }) => [(time - inSeconds(0)) / DAY, action, adId])
    .reverse();

// The steps give 200, 5 and 1 visits within the same 200 days, and all must lead to the same list.
// A notification dated by the visit instead of by its cause would fail with the longer steps.
test.each([1, 40, 200])(
  'each notification comes once and with its own date, even if people open the app only every %d days',
  (step) => {
    const { ads, ownAds } = state;
    const [renewed, checked, ...others] = [...ads.values()].filter(({ sellerId }) => sellerId === ARAM);
    // Aram's other ads go, so that their ends don't add notifications.
    for (const { id } of [checked, ...others]) ads.delete(id);
    // The last renewal is on day 2 and the end on day 10; the notifications are expected on day 3
    // and day 10.
    Object.assign(renewed, { categoryId: 32, ends: inSeconds(10), renewals: [0, 1, 2].map(inSeconds) });
    // The second ad becomes a vacancy that is still being checked. Its check is due on day 1, and
    // the list below expects it to be over 30 days later, on day 31.
    ownAds.set(checked.id, { ...checked, categoryId: 61, list: lists.pending, checkedBy: inSeconds(1) });
    const [draft] = [...ownAds.values()].filter(({ sellerId, list }) => sellerId === ARAM && list === lists.draft);
    // A draft goes after 60 days, so its warning is expected on day 57.
    draft.created = inSeconds(0);

    for (let day = step; day <= 200; day += step) goTo(day);
    expect(notificationsOf(ARAM)).toEqual([
      [3, 'autorenew_ended', renewed.id],
      [10, 'republish_expired_ad', renewed.id],
      [12, 'bundles', undefined],
      [20, 'prolong_premium_prompt', undefined],
      // Nobody can republish a vacancy.
      [31, 'inactiveads', checked.id],
      [57, 'draft_post_expiring', draft.id],
    ]);
  },
);

test('the reminder of a free renewal comes once, unless the ad has been renewed or is off sale by then', () => {
  const own = [...state.ads.values()].filter(({ sellerId }) => sellerId === ANI).slice(0, 4);
  const [waiting, renewed, taken, ended] = own;
  const send = (id: number, choice: Call['body']) =>
    ask(ANI, 'User/itemRenewForm', { ...choice, _form_action: 'Send', id });
  for (const ad of own) {
    // The ads are four days old with 26 to go. The free renewal on 30 December is day 10, 14 days
    // after they were created.
    Object.assign(ad, { created: inSeconds(-4), ends: inSeconds(26) });
    expect(send(ad.id, { renew_later: '1' })).toMatchObject({ infoData: { nextFreeRenewDateString: '30 Dec' } });
  }
  // Three of the four drop out before day 10: this one ends on day 9, one is renewed for money on
  // day 3, and one is taken off sale. Only the first still waits.
  ended.ends = inSeconds(9);
  goTo(3);
  send(renewed.id, { payment_method: '1' });
  ask(ANI, 'User/deactivateItem', {}, { id: String(taken.id) });
  const reminders = () => notificationsOf(ANI).filter(([, action]) => action === 'renew_now');
  // Just before the day there must be no reminder; the visits on days 11 and 25 must not repeat
  // it.
  goTo(9.9);
  expect(reminders()).toEqual([]);
  for (const day of [10, 11, 25]) goTo(day);
  expect(reminders()).toEqual([[10, 'renew_now', waiting.id]]);
});

test('notifications open their ad; the one about renewing it no longer does once the ad is off sale', () => {
  const [ad] = [...state.ads.values()].filter(({ sellerId, categoryId }) => sellerId === ARAM && categoryId === 12);
  ad.renewals = [0, 1].map(inSeconds);
  ad.ends = inSeconds(5);
  // Keeps the notifications whose subject ends with this ad's title, so those about Aram's other
  // ads don't disturb the comparison.
  const actions = () => {
    const { list } = ask(ARAM, 'User/getNotifications') as { list: { subject: string; actionData: object }[] };
    return list.flatMap(({ subject, actionData }) => (subject.endsWith(`\n${ad.title[0]}`) ? actionData : []));
  };
  goTo(3);
  expect(actions()).toMatchObject([{ action: 'autorenew_ended', objectId: ad.id }]);
  goTo(5);
  // The newest comes first. The older one is still listed, but without the ad's id, as the ad has
  // ended.
  expect(actions()).toMatchObject([{ action: 'republish_expired_ad', objectId: ad.id }, { objectId: undefined }]);
});

test('an inactive ad can’t be renewed, and shows only after its return that its changes were accepted', () => {
  const [ad] = [...state.ads.values()].filter(({ sellerId }) => sellerId === ARAM);
  const id = String(ad.id);
  const edit = { edited_post: expect.objectContaining({ type: 'success' }) };
  const cardIn = (list: string) =>
    (ask(ARAM, `User/${list}`) as { list: { id: number }[] }).list.find((card) => card.id === ad.id);
  // The check is due on day 1, when the ad is already inactive, so its result has to wait for the
  // return.
  Object.assign(ad, { edit: { checkedBy: inSeconds(1) }, ends: inSeconds(9) });
  ask(ARAM, 'User/deactivateItem', {}, { id });
  goTo(2);
  // The matcher fails for undefined even after not, so this also proves that the card is in the
  // list.
  expect(cardIn('getInactiveItems')).not.toMatchObject(edit);
  expect(ask(ARAM, 'User/itemRenewForm', { _form_action: 'Send', id })).toEqual({
    error_msg: 'This ad is no longer on sale',
  });
  ask(ARAM, 'User/activateItem', {}, { id });
  expect(cardIn('getItems')).toMatchObject(edit);
});

test('people are notified of reviews about them, and authors of the first reply, but not of its changes', () => {
  // notificationsOf leaves out what happened at the very start, so the clock has to move first.
  goTo(0.5);
  ask(ANI, 'User/sendReview', { rating: 5, review: 'On time' }, { id: String(ARAM) });
  const [{ id }] = state.reviews;
  // The second reply changes the first, and Ani must still have just one notification.
  for (const reply of ['Thank', 'Thank you']) ask(ARAM, 'User/sendReviewReply', { reply }, { id: String(id) });
  expect(notificationsOf(ARAM)).toEqual([[0.5, 'myreviews', undefined]]);
  expect(notificationsOf(ANI)).toEqual([[0.5, 'myleftreviews', undefined]]);
});

test('the ads of generated accounts never end, and the homepage stays full', () => {
  const featured = () => {
    const { featured: sections } = ask(ANI, 'App/init') as { featured: { data: object[] }[] };
    return sections.map(({ data }) => data.length);
  };
  const before = featured();
  // One long leap first, then single days: on each of them some ad must have moved up within the
  // last day, and some ad of category 12 must have a top promotion.
  goTo(170);
  const ads = [...state.ads.values()];
  for (let day = 171; day <= 200; day++) {
    goTo(day);
    expect(ads.some(({ movedUp = 0 }) => movedUp > inSeconds(day - 1))).toBe(true);
    expect(ads.some((ad) => ad.categoryId === 12 && findPromotion(ad, 'top'))).toBe(true);
  }
  // Compares the number of entries in each section, not the ads themselves.
  expect(featured()).toEqual(before);
  expect(ads.every(({ movedUp = 0, ends = 0 }) => movedUp > inSeconds(170) && ends > inSeconds(200))).toBe(true);
});

test('a draft is deleted on the day that it shows; if its form is open, it can still be posted with its photos', () => {
  const drafts = () => ask(ANI, 'User/getDraftItems');
  // Kept from before the deletion, since its id and photos are needed afterwards.
  const draft = [...state.ownAds.values()].find(({ sellerId, list }) => sellerId === ANI && list === lists.draft);
  for (const ad of state.ownAds.values()) ad.created = inSeconds(0);
  goTo(59.9);
  // 20 December plus 60 days is 18 February, the day on which the draft is gone below.
  expect(drafts()).toMatchObject({ list: [{ expired: 'Will be deleted on 18 February 2027' }] });
  goTo(60);
  expect(drafts()).toMatchObject({ list: [], adCounts: { draft: 0, rejected: 1 } });
  const id = draft?.id ?? 0;
  // The form names the deleted draft in dp, and the new ad must take over its id and photos.
  expect(ask(ANI, 'User/itemAddSubmit', { _form_confirm: '1', dp: String(id) })).toMatchObject({ id });
  expect(state.ads.get(id)?.photos).toEqual(draft?.photos);
});

// What is left of a professional plan counts at 5,000 for 30 days. One day is worth 167, so 15,000
// becomes 14,833. With 99 days the credit is 16,500, more than one period costs, so two are sold:
// 30,000 − 16,500 = 13,500 for 60 days. A business pays in full and keeps its 3 days, which makes
// 33.
test.each([
  ['private', 0, 0, 15_000, 30],
  ['professional since today', 1, 30, 10_000, 30],
  ['professional for one more day', 1, 1, 14_833, 30],
  ['professional for longer than a business costs', 1, 99, 13_500, 60],
  ['a business already', 2, 3, 15_000, 33],
] as const)(
  'the price and length of a business plan for an account that is %s',
  (_, accountType, daysLeft, price, days) => {
    const account = accountOf(ANI);
    Object.assign(account, { accountType, planExpires: accountType ? began + daysLeft * DAY_IN_MS : undefined });
    account.wallet.balance = 20_000;
    const form = ask(ANI, 'User/getAccountTypeForm');
    expect(form).toMatchObject({ options: [{}, {}, { price, is_available_to_buy: true }] });
    expect(ask(ANI, 'User/changeAccountType', { accountType: '2' })).toEqual({ ok: 1 });
    expect(account).toMatchObject({ accountType: 2, planExpires: began + days * DAY_IN_MS });
    expect(account.wallet.balance).toBe(20_000 - price);
  },
);

test('nobody pays a price that has changed before seeing the new one', () => {
  const account = accountOf(ARAM);
  const [ad] = [...state.ads.values()].filter(({ sellerId }) => sellerId === ANI);
  // The ad last moved up 20 days ago. Its republishing on day 1, further down, changes what a
  // renewal costs.
  Object.assign(ad, { movedUp: inSeconds(-20), ends: inSeconds(20) });
  const refusal = { error_msg: 'The price has changed' };
  const purchases = [
    {
      payer: account,
      showPrice: () => ask(ARAM, 'User/getAccountTypeForm'),
      buy: () => ask(ARAM, 'User/changeAccountType', { accountType: '2' }),
      price: 15_000 - (5000 * 24) / 30,
    },
    {
      payer: accountOf(ANI),
      showPrice: () => ask(ANI, 'User/itemRenewForm', {}, { id: String(ad.id) }),
      buy: () => ask(ANI, 'User/itemRenewForm', { _form_action: 'Send', id: String(ad.id), payment_method: '1' }),
      price: 300,
    },
  ];
  for (const { payer } of purchases) payer.wallet.balance = 20_000;
  // This phone sees the old prices, which are out of date a day later.
  for (const { showPrice } of purchases) showPrice();
  goTo(1);
  // The ad was republished on another phone, which has seen the new prices; this phone hasn't.
  ad.movedUp = inSeconds(1);
  // Prices seen under another token must not count as seen by this phone.
  const token = 'another phone';
  askService('User/getAccountTypeForm', { state, userId: ARAM, token });
  askService('User/itemRenewForm', { state, userId: ANI, token, query: { id: String(ad.id) } });
  for (const { payer, showPrice, buy, price } of purchases) {
    // Pressing twice shows that a refusal doesn't itself count as having seen the new price.
    for (let press = 0; press < 2; press += 1) expect(buy()).toEqual(refusal);
    expect(payer.wallet.balance).toBe(20_000);
    showPrice();
    expect(buy()).not.toMatchObject(refusal);
    expect(payer.wallet.balance).toBe(20_000 - price);
  }
});

test('bundles and paid days on the homepage outlast the plan', () => {
  const account = accountOf(AUTO);
  const bundlesRow = expect.objectContaining({ options: [expect.objectContaining({ key: 'bundles' })] });
  goTo(15);
  const rest = 'The place goes with your plan. The days that are left then come with the next one.';
  const beforePaying = expect.stringContaining(rest);
  expect(ask(AUTO, 'User/getBusinessHomepageInfo')).toMatchObject({ title_description: beforePaying });
  expect(ask(AUTO, 'User/getBusinessHomepageInfo', {}, { 0: 'e' })).toMatchObject({ info: beforePaying });
  // 14 January is day 25, when the plan ends, although more days have been paid for.
  expect(ask(AUTO, 'User/addBusinessToHomepage')).toMatchObject({ info: `Until 14 January 2027\n${rest}` });
  expect(ask(AUTO, 'User/getBusinessHomepageInfo')).toMatchObject({ params: { valid_until: '14 January 2027' } });
  goTo(40);
  expect(account).toMatchObject({ accountType: 0, homepageUntil: undefined });
  expect(ask(AUTO, 'User/getProfileData')).toMatchObject({ accountData: expect.arrayContaining([bundlesRow]) });
  // Its last bundle has ended.
  goTo(80);
  expect(ask(AUTO, 'User/getProfileData')).toMatchObject({ accountData: expect.not.arrayContaining([bundlesRow]) });
  ask(AUTO, 'User/changeAccountType', { accountType: '2' });
  // The place was paid for on day 15 and stopped on day 25 with 20 days to come. They now count
  // from the start of the new plan, on day 80.
  expect(account.homepageUntil).toBe(Date.now() + 20 * DAY_IN_MS);
});

test.each([
  [7, 37],
  [0.5, 30.5],
  [-3, 30],
])('an ad with %d days left that is republished has %d', (left, expected) => {
  goTo(10);
  const [ad] = [...state.ads.values()].filter(({ sellerId, categoryId }) => sellerId === ARAM && categoryId !== 61);
  // One second short of whole days. Time that is left is added to the new 30 days, so 7 becomes 37
  // and the missing second shows in the result. An ad that has ended starts again from now,
  // without that second.
  ad.ends = inSeconds(10 + left) - 1;
  // Lets the marketplace notice an end in the past before the ad is republished.
  passTime(state);
  expect(ask(ARAM, 'User/republishItem', {}, { id: String(ad.id), fromWallet: 'true' })).toMatchObject({ ok: 1 });
  expect(state.ads.get(ad.id)?.ends).toBe(inSeconds(10 + expected) - Number(left > 0));
});

test('a message shows its date from the next day on, and its year from the next year on', () => {
  const sid = 'c4';
  const [message] = state.conversations.find((chat) => chat.sid === sid)?.messages ?? [];
  // 19:50 in UTC is 23:50 in Armenia, ten minutes before midnight.
  message.time = Date.parse('2026-12-30T19:50:00Z') / 1000;
  // Moves only the clock, since dates are worked out when asked for, and asks once for each value
  // of lc.
  const datesAt = (time: string) => {
    jest.setSystemTime(Date.parse(time));
    return ['0', '1', '2'].map(
      (lc) => (ask(ANI, 'Message/getInfo', {}, { sid, lc }) as { list: { date: string }[] }).list[0].date,
    );
  };
  const each = (date: RegExp) => Array(3).fill(expect.stringMatching(date));
  expect(datesAt('2026-12-30T19:59:00Z')).toEqual(each(/^23:50$/));
  // One minute before the new year in Armenia: the day and month show, but the pattern leaves no
  // room for a year.
  expect(datesAt('2026-12-31T19:59:00Z')).toEqual(each(/^30 \p{L}+\.?, 23:50$/u));
  expect(datesAt('2026-12-31T20:00:00Z')).toEqual(each(/^30 .+ 2026.*, 23:50$/));
});

test('a new year begins at midnight in Armenia, for cars and new accounts; generated cars stay the same', () => {
  // Builds a new state at the current time of the clock, apart from the one that the test asks.
  const carsAtStart = () => [...createState().ads.values()].map(({ form }) => form.values.year);
  const before = carsAtStart();
  // This is midnight in Armenia, so 2028 has begun there while it is still 2027 in UTC.
  jest.setSystemTime(Date.parse('2027-12-31T20:00:00Z'));
  expect(ask(ANI, 'User/getItemAddInfo', {}, { categoryId: '12' })).toMatchObject({
    fsec_2: { year: { data: expect.arrayContaining([{ key: '2028', value: 2028 }]) } },
  });
  expect(carsAtStart()).toEqual(before);
  ask(ANI, 'User/googleLogin', {}, { idToken: 'new', email: 'new@kelvo.example' });
  // A Map keeps the order of insertion, so the new account is the last.
  expect([...state.accounts.values()].at(-1)).toMatchObject({ name: same('new'), since: 2028 });
});
