/*
 * Keeps the ads, searches and sellers a person has saved, and lists them with the number of new
 * ads since they were last looked at. Each account has two sets of lists, `saved` and `unsaved`;
 * `toggle` moves a row between them, so a row saved again gets its note back. A row holds little
 * more than an id, a note and the time `since`; `entryOf` looks up the current ad, search or
 * person whenever a list is built. The methods for the three kinds come from the same factories,
 * `toggle`, `clear` and `setNote`.
 */
import { adCard, adsOf, countAds } from '../ads/cards';
import { findAd } from '../ads/findAd';
import { categories, withChildren } from '../catalogue/categories';
import { type Call, type Service, text, type Texts } from '../common/call';
import type { Account, Ad, Saved as Row } from '../common/state';
import { me } from '../people/me';
import { hasVerifiedSign, sellerOf } from '../people/userCard';
import { describeSearch } from '../search/describeSearch';
import { filterAds } from '../search/filterAds';

type Kind = keyof Account['saved'];

const words = {
  category: ['Category', 'Категория', 'Բաժին'],
  allCategories: ['All categories', 'Все категории', 'Բոլոր բաժինները'],
  seller: ['Seller', 'Продавец', 'Վաճառող'],
  allSellers: ['All sellers', 'Все продавцы', 'Բոլորը'],
  private: ['Private', 'Частные', 'Մասնավոր'],
  business: ['Business', 'Компании', 'Ընկերություններ'],
  sort: ['Sort by', 'Сортировка', 'Դասավորել'],
  lately: ['Recently saved', 'Недавние', 'Վերջերս պահված'],
  cheap: ['Cheapest', 'Дешевле', 'Էժան'],
  dear: ['Most expensive', 'Дороже', 'Թանկ'],
  byName: ['By name', 'По имени', 'Ըստ անվան'],
} satisfies Record<string, Texts>;

/**
 * Counts ads with no status or the status 0 that were created strictly after `since`. With `since`
 * 100 and such ads created at 90, 120 and 130 the result is '2+'; without new ads it is an empty
 * text, not '0+'.
 */
const countNewAds = (ads: Ad[], since: number) => {
  const count = ads.filter(({ created, status }) => !status && created > since).length;
  return count ? `${count}+` : '';
};

/**
 * Builds the shown entry for a row of each kind. The result undefined means that the ad or person
 * can't be found, and `listOf` then leaves the row out.
 */
const entryOf: Record<Kind, (call: Call, row: Row) => object | undefined> = {
  ads(call, { id, since }) {
    const ad = findAd(call, Number(id));
    return ad && { ...adCard(call, ad, since), num_new: 0 };
  },
  searches: (call, { query = {}, since }) => ({
    ...describeSearch(call, query),
    num_new: countNewAds(filterAds(call.state, query), since),
  }),
  users(call, { id, since }) {
    const person = call.state.accounts.get(Number(id));
    if (!person) return undefined;
    const ads = adsOf(call, person.id);
    return {
      ...sellerOf(call, person),
      status: person.isDeleted ? 9 : 0,
      isVerified: hasVerifiedSign(person),
      num_ads: countAds(call, ads),
      num_new: countNewAds(ads, since),
    };
  },
};

/**
 * Rows without an entry are skipped in the result but stay in the account. The note is added last,
 * since it belongs to the row and not to the ad, search or person.
 */
const listOf = (call: Call, kind: Kind, rows: Row[]) =>
  rows.flatMap((row) => {
    const entry = entryOf[kind](call, row);
    return entry ? [{ ...entry, user_note: row.user_note }] : [];
  });

export const savedItems = (call: Call, { saved }: Account) => ({
  ads: { list: listOf(call, 'ads', saved.ads) },
  searches: { list: listOf(call, 'searches', saved.searches) },
  users: { list: listOf(call, 'users', saved.users) },
});

/** Resets the number of new ads, as the person has seen the seller's page. */
export function forgetNewAds(call: Call, sellerId: number) {
  // Ids of rows are texts, as `toggle` takes them from the call, so they are converted before
  // comparing with the number.
  const row = me(call)?.saved.users.find(({ id }) => Number(id) === sellerId);
  if (row) row.since = Date.now() / 1000;
}

/**
 * Sellers have no function here, as only ads and searches are filtered by category. A search
 * without a category gives NaN, which matches no category, so it appears only in the unfiltered
 * list.
 */
const categoryOf: Partial<Record<Kind, (call: Call, row: Row) => number | undefined>> = {
  ads: (call, { id }) => findAd(call, Number(id))?.categoryId,
  searches: (_, { query }) => Number(query?.c),
};

/** The top categories of the saved ads or searches, and the rows of the chosen one. */
function byCategory(call: Call, kind: 'ads' | 'searches') {
  const rows = me(call)?.saved[kind] ?? [];
  // Made in two steps so that the category's ids are gathered once and then reused for each row.
  const isIn = (categoryId: number) => {
    const ids = withChildren(categoryId);
    return (row: Row) => ids.includes(categoryOf[kind]?.(call, row) ?? 0);
  };
  // Offers a top category only if it or something `withChildren` adds for it has a saved row, so
  // no choice leads to an empty list.
  const offered = categories.filter(({ id, parent }) => !parent && rows.some(isIn(id)));
  // A missing category and the 0 of 'All categories' both become 0 and keep all rows.
  const wanted = Number(text(call, 'category'));
  return {
    rows: wanted ? rows.filter(isIn(wanted)) : rows,
    filters: [
      {
        title: call.say(words.category),
        data: {
          [call.say(words.allCategories)]: 0,
          ...Object.fromEntries(offered.map(({ id, title }) => [call.say(title), id])),
        },
      },
    ],
  };
}

/**
 * The position of an option is the value sent back as `order`, so the methods below depend on the
 * order of the arguments: for ads 1 means cheapest and 2 most expensive.
 */
const order = ({ say }: Call, ...options: Texts[]) => ({
  title: say(words.sort),
  data: Object.fromEntries(options.map((option, i) => [say(option), i])),
});

/**
 * Looks through the removed rows, too, which is how an earlier note is found again.
 */
const findRow = ({ saved, unsaved }: Account, kind: Kind, id: string) =>
  [...saved[kind], ...unsaved[kind]].find((row) => row.id === id);

/** Saves with `s=1`, removes with `s=0`, and toggles without `s`. */
const toggle = (kind: Kind) => (call: Call) => {
  const account = me(call);
  if (!account) return { ok: 0 };
  const id = text(call, 'id');
  const before = findRow(account, kind, id);
  // Without `s`, the row is saved unless it is in the saved list now. For an id never seen,
  // `before` is undefined, equals no row, and so the result is to save.
  const save = 's' in call.query ? text(call, 's') === '1' : !account.saved[kind].some((row) => row === before);
  // The order of the spreads matters: an earlier row overrides the empty note and the looked-up
  // query, but `since` comes after it and starts anew. A row removed with the note 'call on
  // Monday' and saved again therefore keeps the note, while its count of new ads begins from now.
  const row = { id, user_note: null, query: call.state.searches.get(id), ...before, since: Date.now() / 1000 };
  // Takes the old row out of both lists first, so an id is never in both or twice in one. The new
  // row goes to the front, which gives the order 'Recently saved'.
  for (const rows of [account.saved, account.unsaved]) rows[kind] = rows[kind].filter((other) => other !== before);
  (save ? account.saved : account.unsaved)[kind].unshift(row);
  return { ok: 1 };
};

const clear = (kind: Kind) => (call: Call) => {
  const account = me(call);
  if (!account) return { ok: 0 };
  account.saved[kind] = [];
  // Clearing the removed rows as well means that notes don't come back when something is saved
  // again later.
  account.unsaved[kind] = [];
  return { ok: 1 };
};

const setNote = (kind: Kind) => (call: Call) => {
  const account = me(call);
  const row = account && findRow(account, kind, text(call, 'id'));
  if (!row) return { ok: 0 };
  row.user_note = text(call, 'note');
  return { ok: 1 };
};

/** The part of the service User that is about what people have saved. */
export const Saved: Service = {
  getFavoriteAds(call) {
    if (!me(call)) return { logout: 1 };
    const { rows, filters } = byCategory(call, 'ads');
    // An `order` of 1 sorts upwards and 2 downwards; other values such as 0 give undefined and
    // keep the saved order.
    const sign = { 1: 1, 2: -1 }[text(call, 'order')];
    // Ads without a price come last in both orders.
    const price = ({ id }: Row) => findAd(call, Number(id))?.price || (sign === 1 ? Infinity : 0);
    // Sorts a copy, because without a category filter `rows` is the account's own list. Two ads
    // without a price give Infinity minus Infinity, which is NaN; `sort` treats that as equal and
    // keeps their order.
    const list = sign ? [...rows].sort((a, b) => sign * (price(a) - price(b))) : rows;
    return {
      list: listOf(call, 'ads', list),
      filters,
      order: order(call, words.lately, words.cheap, words.dear),
    };
  },

  getFavoriteUsers(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    const person = ({ id }: Row) => call.state.accounts.get(Number(id));
    const name = (row: Row) => call.say(person(row)?.name ?? '');
    const type = text(call, 'user_type');
    // The type 0 or none accepts everybody, 2 accepts accounts of type 2, and 1 the rest,
    // including accounts that have no type.
    const isWanted = (row: Row) => !Number(type) || (person(row)?.accountType === 2) === (type === '2');
    const rows = account.saved.users.filter(isWanted);
    // `filter` has made a new array, so sorting in place leaves the saved order alone. Names are
    // compared in the language of the call.
    if (text(call, 'order') === '1') rows.sort((a, b) => name(a).localeCompare(name(b)));
    const types = { [call.say(words.allSellers)]: 0, [call.say(words.private)]: 1, [call.say(words.business)]: 2 };
    return {
      list: listOf(call, 'users', rows),
      filters: [{ title: call.say(words.seller), data: types }],
      order: order(call, words.lately, words.byName),
    };
  },

  getFavoriteSearches(call) {
    if (!me(call)) return { logout: 1 };
    const { rows, filters } = byCategory(call, 'searches');
    return { list: listOf(call, 'searches', rows), filters };
  },

  resetSavedSearch(call) {
    // The id in the call is the `real_id` that `describeSearch` works out from the query, not the
    // id of the row, so it is worked out again for each saved search.
    const row = me(call)?.saved.searches.find(
      ({ query = {} }) => describeSearch(call, query).real_id === Number(text(call, 'id')),
    );
    if (!row) return { ok: 0 };
    row.since = Date.now() / 1000;
    return { ok: 1 };
  },

  toggleSavedAd: toggle('ads'),
  toggleSavedUser: toggle('users'),
  toggleSavedSearch: toggle('searches'),
  clearSavedAds: clear('ads'),
  clearSavedUsers: clear('users'),
  clearSavedSearches: clear('searches'),
  setSavedAdNote: setNote('ads'),
  setSavedUserNote: setNote('users'),
  setSavedSearchNote: setNote('searches'),
};
