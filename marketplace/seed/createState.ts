/*
 * Builds the whole starting state in memory, with times relative to the moment of the call. The
 * ads come first, because own ads, saved items and conversations are all derived from them. People
 * then become accounts in two steps: `createAccount` gives the bare account of a newcomer, and
 * `createSeededAccount` overrides parts of it with sample content. Two units of time are in use:
 * values from `now()` are in seconds, and those from `Date.now()` are in milliseconds.
 */
import { TERM } from '../ads/adTerm';
import type { Texts } from '../common/call';
import type { Account, Ad, Conversation, OwnAd, Person, State } from '../common/state';
import { DAY, DAY_IN_MS, now } from '../common/time';
import { createAds } from './ads';
import { createBundles } from './bundles';
import { createNotifications } from './notifications';
import { people } from './people';
import { createEmployer, createResume } from './resumes';
import { createReviews } from './reviews';
import { createSaved } from './saved';
import { otherDevices } from './security';
import { shops } from './shops';
import { createWallet } from './wallet';

/**
 * The two people take turns, beginning with the first of `between`, ten minutes apart. With three
 * texts and `hoursAgo` 1, they were sent 90, 80 and 70 minutes ago. An odd number of texts means
 * that the first person wrote last, so the second may have it unread; chats with an even id count
 * as read anyway. Without `hoursAgo` the id is used, so a higher id is an older chat.
 */
const chat = (id: number, between: [number, number], texts: string[], adId?: number, hoursAgo = id): Conversation => ({
  id,
  sid: `c${id}`,
  adId,
  between,
  messages: texts.map((text, i) => ({
    fromId: between[i % 2],
    text,
    time: now() - (texts.length - i) * 600 - hoursAgo * 3600,
  })),
  unreadBy: id % 2 && texts.length % 2 ? [between[1]] : [],
});

const questions = [
  'Barev, can I come today?',
  'Здравствуйте, торг возможен?',
  'Բարև ձեզ, դեռ վաճառվո՞ւմ է',
  'Is it new?',
];

/**
 * Four pages of conversations for the professional seller, from more than half a year. The newest three are unanswered;
 * the first of these is a job application with a resume.
 */
const inbox = (adIds: number[], senders: number[]) =>
  Array.from({ length: 75 }, (_, i): Conversation => {
    const isNew = i < 3;
    const question = questions[i % questions.length];
    // Beyond the newest three, every third conversation also ends with the question.
    const texts = isNew || i % 3 === 0 ? [question] : [question, 'OK'];
    const adId = isNew ? adIds[i] : undefined;
    // The gaps grow with the square of `i`: 5, 6 and 9 hours ago at first, and 5481 hours, about
    // 228 days, for the last.
    const conversation = chat(100 + i, [senders[i % senders.length], 2], texts, adId, 5 + i * i);
    if (!isNew) return conversation;
    const messages = conversation.messages.map((first) => ({ ...first, isFirst: true, hasResume: i === 0 }));
    // Set here because `chat` leaves conversations with an even id, such as 100 and 102, read.
    return { ...conversation, messages, unreadBy: [2] };
  });

/** A newly registered account. */
export function createAccount(person: Person): Account {
  // `rating` is taken out so that it does not end up in the account; `picture` and `reviews` only
  // serve to derive the avatar and the followers.
  const { picture, rating: _, reviews, ...kept } = person;
  return {
    ...kept,
    avatar: picture && `${picture}/${person.id}`,
    followers: reviews * 7,
    saved: { ads: [], searches: [], users: [] },
    unsaved: { ads: [], searches: [], users: [] },
    isRulesAccepted: true,
    takesCalls: true,
    blocked: [],
    companyPapers: {},
    shop: {},
    businessInfo: {},
    notifications: createNotifications().slice(0, 1),
    wallet: createWallet(person.id),
    bundles: [],
  };
}

/**
 * The spread comes first, so the fields after it replace the empty ones of a new account. Contacts
 * and shop are copied, so that setting a field on an account's contact or shop leaves the shared
 * `people` and `shops` as they were. Account type 0 is falsy, so among those with a password only
 * persons 2 and 3 get `planExpires`.
 */
const createSeededAccount = (person: Person, ads: Ad[]): Account => ({
  ...createAccount(person),
  saved: createSaved(person.id, ads),
  contacts: person.contacts.map((contact) => ({ ...contact })),
  companyState: person.accountType === 2 && person.isVerified ? 'Approved' : undefined,
  shop: { ...shops[person.id] },
  resume: createResume(person),
  employer: createEmployer(person),
  notifications: createNotifications(),
  bundles: createBundles(person.id),
  planExpires: person.accountType && person.password ? Date.now() + 25 * DAY_IN_MS : undefined,
  isMadeUp: !person.password,
  // Accounts with a password have yet to buy their place on the homepage.
  homepageUntil: person.accountType === 2 && !person.password ? Date.now() + 30 * DAY_IN_MS : undefined,
});

/** For the first three accounts, an ad in each list but the active one, and an ad whose term has ended. */
const createOwnAds = (ads: Ad[]): OwnAd[] =>
  [1, 2, 3].flatMap((sellerId) => {
    const own = ([1, 2, 3, 4] as const).map((list) => {
      // Seller and list together choose the ad to copy: seller 2 and list 3 take the sixth match.
      // Category 211 needs at least seven ads and category 50 eight; with fewer, `like` is
      // undefined and the copy lacks its title and price.
      const like = ads.filter(({ categoryId }) => categoryId === (list === 4 ? 50 : 211))[sellerId + list];
      return {
        ...like,
        id: 5000 + sellerId * 10 + list,
        sellerId,
        list,
        // The rejected ad is in the wrong category.
        ...(list === 4 && {
          title: ['Coat for a dog', 'Пальто для собаки', 'Վերարկու շան համար'] satisfies Texts,
          suggestedCategoryId: 80,
        }),
      };
    });
    const [phone] = ads.filter(({ categoryId }) => categoryId === 31).slice(sellerId);
    const created = now() - DAY - TERM;
    // The copied price history belongs to another creation date, so it is replaced by one entry at
    // the new one.
    const prices = [{ price: phone.price, time: created }];
    // The last digit is 5 because 1 to 4 are taken by the lists above: seller 1 has 5011 to 5015.
    return [...own, { ...phone, id: 5005 + sellerId * 10, sellerId, list: 2, created, prices }];
  });

/** The newest ads of the first three accounts have an edited version, with each possible result of its check. */
function edit(ads: Ad[]) {
  for (const sellerId of [1, 2, 3]) {
    // The filter keeps the order of `ads`, and the objects are changed in place. A seller with
    // fewer than three ads would make the assignment below throw.
    const own = ads.filter((ad) => ad.sellerId === sellerId);
    (['reject', 'alert', 'success'] as const).forEach((result, i) => {
      own[i].edit = { result };
    });
  }
  return ads;
}

/** Sessions of the first three accounts on other devices. */
const createDevices = () =>
  [1, 2, 3].flatMap((accountId) =>
    otherDevices.map(({ daysAgo, ...device }, i) => ({
      token: `elsewhere-${accountId}-${i}`,
      accountId,
      device: { ...device, time: Date.now() - daysAgo * DAY_IN_MS },
    })),
  );

/** Everything that people can change, as it is in a new marketplace. */
export function createState(): State {
  const ads = new Map(edit(createAds()).map((ad) => [ad.id, ad]));
  const adsOf = (id: number) => [...ads.values()].filter(({ sellerId }) => sellerId === id).map((ad) => ad.id);
  const [job] = adsOf(2).filter((id) => ads.get(id)?.categoryId === 61);
  const [first, second] = adsOf(1);
  // One list feeds both `sessions` and `devices`, so the two maps have the same tokens.
  const elsewhere = createDevices();
  return {
    ads,
    ownAds: new Map(createOwnAds([...ads.values()]).map((ad) => [ad.id, ad])),
    uploads: new Map(),
    accounts: new Map(people.map((person) => [person.id, createSeededAccount(person, [...ads.values()])])),
    sessions: new Map(elsewhere.map(({ token, accountId }) => [token, accountId])),
    devices: new Map(elsewhere.map(({ token, device }) => [token, device])),
    pushTokens: new Map(),
    conversations: [
      chat(1, [4, 1], ['Բարև ձեզ, դեռ վաճառվո՞ւմ է', 'Այո, կարող եք գալ տեսնելու', 'Շատ լավ, վաղը կզանգեմ'], first),
      chat(2, [1, 3], ['Здравствуйте, торг возможен?', 'Да, немного'], adsOf(3)[0]),
      chat(3, [5, 1], ['Is the price final?'], second),
      chat(4, [1, 2], ['Barev, can I come today?', 'Yes, after six']),
      ...inbox(
        [job, ...adsOf(2)],
        people.filter(({ id }) => id > 4).map(({ id }) => id),
      ),
    ],
    began: now(),
    passed: now(),
    visits: new Map(),
    reviews: createReviews(people),
    searches: new Map(),
    codes: {},
    sentCodes: new Map(),
    imIDRequests: new Map(),
    telcellBills: new Map(),
    paid: new Set(),
  };
}
