import type { BusinessVerificationStatus } from '../src/common/enums';
import type { AdValues } from './adFields';
import type { Query, Texts } from './call';
import type { Values } from './form';
import { type Ad, createAds } from './seed/ads';
import { type Bundle, createBundles } from './seed/bundles';
import { type AccountNotification, createNotifications } from './seed/notifications';
import { type Person, people } from './seed/people';
import { createEmployer, createResume, type Resume } from './seed/resumes';
import { createReviews, type Review } from './seed/reviews';
import { createSaved } from './seed/saved';
import { otherDevices } from './seed/security';
import { type Shop, shops } from './seed/shops';
import { createWallet, type Wallet } from './seed/wallet';
import { DAY, DAY_IN_MS, now } from './time';

type SavedKind = 'ads' | 'searches' | 'users';
export type Saved = {
  id: string;
  user_note: string | null;
  /** In Unix seconds; ads posted later are new to whoever saved it. */
  since: number;
  /** What a saved search asks for. */
  query?: Query;
};

export type Message = {
  fromId: number;
  text: string;
  time: number;
  /** It came from the form for first messages, signed so. */
  isFirst?: boolean;
  signature?: string;
  hasResume?: boolean;
};
export type Conversation = {
  id: number;
  sid: string;
  adId?: number;
  /** Who wrote first, and to whom. */
  between: [number, number];
  messages: Message[];
  unreadBy: number[];
  /** How many messages it had when one of the two deleted it for themselves, by their id. */
  deleted?: Partial<Record<number, number>>;
};

export type Account = Omit<Person, 'picture' | 'rating' | 'reviews'> & {
  /** The drawing of the portrait or the logo, or the photo that was sent. */
  avatar?: string;
  /** Those whose accounts aren't here. */
  followers: number;
  saved: Record<SavedKind, Saved[]>;
  /** What the heart was taken off: its note is there again once it is pressed. */
  unsaved: Record<SavedKind, Saved[]>;
  /** Only what others hold of it still needs it. */
  isDeleted?: boolean;
  isRulesAccepted: boolean;
  /** How far the account's company is with its proof. */
  companyState?: BusinessVerificationStatus;
  /** When its papers are accepted, in Unix seconds. */
  papersCheckedBy?: number;
  /** What it was proved with, by the names of the forms' rows. */
  companyPapers: Values;
  /** What the page of a seller has beside the ads. */
  shop: Shop;
  /** What a business tells of itself, by the names of the form's rows. */
  businessInfo: Values;
  resume?: Resume;
  employer?: Values;
  /** The newest first. */
  bundles: Bundle[];
  /** When the plan that the account pays for ends, in milliseconds. */
  planExpires?: number;
  /** The ids of those who can't write to this account. */
  blocked: number[];
  /** The newest first. */
  notifications: AccountNotification[];
  /** The identity service knows the person, though they may not have let it say so. */
  hasImID?: boolean;
  cityId?: number;
  takesCalls: boolean;
  /** What it wants to be told of, 1 or 0 by the option's key. */
  notificationChoices?: Record<string, number>;
  wallet: Wallet;
  /** Until when the business stands on the homepage, in milliseconds. */
  homepageUntil?: number;
  /** Asked for, but not confirmed yet. */
  pendingPhone?: { country_code: string; contact: string };
  pendingEmail?: string;
};

/** The `AdTypeEnum` of the list in which the owner finds an ad that isn't on sale; "copy" for what is being posted. */
type OwnList = 'copy' | 1 | 2 | 3 | 4;

export type OwnAd = Ad & {
  list: OwnList;
  /** Where the marketplace would rather have it. */
  suggestedCategoryId?: number;
  /** When an ad in moderation goes on sale; those without it wait. */
  checkedBy?: number;
};

/** What the form of an ad was sent with. */
export type SentForm = { values: AdValues; photos: { id: number; drawing: string }[] };

/** The time is in milliseconds. */
export type Device = { device: string; app?: string; place?: Texts; ip?: string; time: number };

type ImIDRequest = { phone: string; polls: number };

export type State = {
  ads: Map<number, Ad>;
  /** Ads that only their owners see: drafts, rejected ones and so on. */
  ownAds: Map<number, OwnAd>;
  /** Pictures that were sent ahead of an ad, by the name that they got. */
  uploads: Map<string, Buffer>;
  accounts: Map<number, Account>;
  /** Accounts by session token. */
  sessions: Map<string, number>;
  /** Where the sessions were begun, by token. */
  devices: Map<string, Device>;
  conversations: Conversation[];
  /** When the marketplace started, in Unix seconds. */
  began: number;
  /** Who came since then: to which ad or page, and on which day. */
  visits: Map<string, Set<number | symbol>>;
  /** The newest come first. */
  reviews: Review[];
  /** Every search that could have been saved, by its id as text. */
  searches: Map<string, Query>;
  /** One-time codes by where they were sent; tests and people read them here. */
  codes: Record<string, string>;
  /** The codes by the handle that each was sent with. */
  sentCodes: Map<string, { to: string; code: string; isConfirmed?: boolean }>;
  /** What people were asked to confirm in imID, by correlation id. */
  imIDRequests: Map<string, ImIDRequest>;
  /** By invoice id. */
  telcellBills: Map<number, { transactionId: string; amount: number }>;
  /** The transaction ids of the payments that have come. */
  paid: Set<string>;
};

const talk = (id: number, between: [number, number], texts: string[], adId?: number): Conversation => ({
  id,
  sid: `c${id}`,
  adId,
  between,
  messages: texts.map((text, i) => ({
    fromId: between[i % 2],
    text,
    time: now() - (texts.length - i) * 1800 - id * 3600,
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
 * Four pages for the professional seller, who hasn't answered the newest three; the first of these applies for a job, with
 * a resume.
 */
const inbox = (adIds: number[], senders: number[]) =>
  Array.from({ length: 75 }, (_, i): Conversation => {
    const isNew = i < 3;
    const question = questions[i % questions.length];
    const texts = isNew || i % 3 === 0 ? [question] : [question, 'OK'];
    const conversation = talk(100 + i, [senders[i % senders.length], 2], texts);
    if (!isNew) return conversation;
    const messages = conversation.messages.map((first) => ({ ...first, isFirst: true, hasResume: i === 0 }));
    return { ...conversation, adId: adIds[i], messages, unreadBy: [2] };
  });

/** As somebody begins who has just registered. */
export function createAccount(person: Person): Account {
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

/** As the accounts are that the marketplace starts with. */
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
  // Whoever can sign in has yet to pay for it.
  homepageUntil: person.accountType === 2 && !person.password ? Date.now() + 30 * DAY_IN_MS : undefined,
});

/** An ad in each of the lists for those who can sign in, and one whose term has ended. */
const createOwnAds = (ads: Ad[]): OwnAd[] =>
  [1, 2, 3].flatMap((sellerId) => {
    const own = ([1, 2, 3, 4] as const).map((list) => ({
      ...ads.filter(({ categoryId }) => categoryId === (list === 4 ? 50 : 211))[sellerId + list],
      id: 5000 + sellerId * 10 + list,
      sellerId,
      list,
      // No clothing, as the marketplace sees it.
      ...(list === 4 && {
        title: ['Coat for a dog', 'Пальто для собаки', 'Վերարկու շան համար'] satisfies Texts,
        suggestedCategoryId: 80,
      }),
    }));
    const [phone] = ads.filter(({ categoryId }) => categoryId === 31).slice(sellerId);
    const yesterday = now() - DAY;
    return [...own, { ...phone, id: 5005 + sellerId * 10, sellerId, list: 2, ends: yesterday }];
  });

/** The newest ads of each seller were edited, with every outcome. */
function edit(ads: Ad[]) {
  for (const sellerId of [1, 2, 3]) {
    const own = ads.filter((ad) => ad.sellerId === sellerId);
    (['reject', 'alert', 'success'] as const).forEach((result, i) => {
      own[i].edit = { result };
    });
  }
  return ads;
}

/** Those who can sign in have done so elsewhere, too. */
const createDevices = () =>
  [1, 2, 3].flatMap((accountId) =>
    otherDevices.map(({ daysAgo, ...device }, i) => ({
      token: `elsewhere-${accountId}-${i}`,
      accountId,
      device: { ...device, time: Date.now() - daysAgo * DAY_IN_MS },
    })),
  );

/** Everything that people change; a new marketplace starts from the same. */
export function createState(): State {
  const ads = new Map(edit(createAds()).map((ad) => [ad.id, ad]));
  const adsOf = (id: number) => [...ads.values()].filter(({ sellerId }) => sellerId === id).map((ad) => ad.id);
  const [job] = adsOf(2).filter((id) => ads.get(id)?.categoryId === 61);
  const [first, second] = adsOf(1);
  const elsewhere = createDevices();
  return {
    ads,
    ownAds: new Map(createOwnAds([...ads.values()]).map((ad) => [ad.id, ad])),
    uploads: new Map(),
    accounts: new Map(people.map((person) => [person.id, createSeededAccount(person, [...ads.values()])])),
    sessions: new Map(elsewhere.map(({ token, accountId }) => [token, accountId])),
    devices: new Map(elsewhere.map(({ token, device }) => [token, device])),
    conversations: [
      talk(1, [4, 1], ['Բարև ձեզ, դեռ վաճառվո՞ւմ է', 'Այո, կարող եք գալ տեսնելու', 'Շատ լավ, վաղը կզանգեմ'], first),
      talk(2, [1, 3], ['Здравствуйте, торг возможен?', 'Да, немного'], adsOf(3)[0]),
      talk(3, [5, 1], ['Is the price final?'], second),
      talk(4, [1, 2], ['Barev, can I come today?', 'Yes, after six']),
      ...inbox(
        [job, ...adsOf(2)],
        people.filter(({ id }) => id > 4).map(({ id }) => id),
      ),
    ],
    began: now(),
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
