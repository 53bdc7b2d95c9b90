import type { ContactType } from '../../src/api/endpoints/ContactsData';
import type { BusinessVerificationStatus, NotificationActionType, NotificationIcon } from '../../src/common/enums';
import type { Query, Texts } from './call';

export type State = {
  ads: Map<number, Ad>;
  /** Ads that only their owners see: drafts, rejected ones and so on. */
  ownAds: Map<number, OwnAd>;
  /** The pictures that people have uploaded, by the name that each was given. */
  uploads: Map<string, Buffer>;
  accounts: Map<number, Account>;
  /** Accounts by session token. */
  sessions: Map<string, number>;
  /** The devices on which the sessions were started, by session token. */
  devices: Map<string, Device>;
  /** The session in which a device was registered for push messages, by the device's token. */
  pushTokens: Map<string, string>;
  conversations: Conversation[];
  /** When the marketplace started, in Unix seconds. */
  began: number;
  /** The time up to which `passTime` has run, in Unix seconds. */
  passed: number;
  /** Who has visited an ad or page, by "kind/id/day": account ids, and symbols for guests. */
  visits: Map<string, Set<number | symbol>>;
  /** The newest come first. */
  reviews: Review[];
  /** All searches so far by id, so that they can be saved. */
  searches: Map<string, Query>;
  /** One-time codes by where they were sent; tests and people read them here. */
  codes: Record<string, string>;
  /** The same codes by the `hash` that `sendCode` returns. */
  sentCodes: Map<string, { to: string; code: string; isConfirmed?: boolean }>;
  /** The requests for confirmation in imID, by correlation id. */
  imIDRequests: Map<string, ImIDRequest>;
  /** By invoice id. */
  telcellBills: Map<number, { transactionId: string; amount: number }>;
  /** The transaction ids of all received payments. */
  paid: Set<string>;
};

export type Account = Omit<Person, 'picture' | 'rating' | 'reviews'> & {
  /** The path of the portrait or logo, as in an ad's `photos`. */
  avatar?: string;
  /** A generated number, to which `followersOf` adds the accounts that have saved this one. */
  followers: number;
  saved: Record<SavedKind, Saved[]>;
  /** What was removed from `saved`: if it is saved again, it has its note back. */
  unsaved: Record<SavedKind, Saved[]>;
  /** A generated account to which nobody has signed in: its ads and its place on the homepage never end. */
  isMadeUp?: boolean;
  /** Deleted, but still named in the conversations, reviews and saved sellers of others. */
  isDeleted?: boolean;
  isRulesAccepted: boolean;
  /** The state of the company's verification. */
  companyState?: BusinessVerificationStatus;
  /** When its documents will be accepted, in Unix seconds. */
  papersCheckedBy?: number;
  /** The values of the verification forms, by the names of their rows. */
  companyPapers: Values;
  shop: Shop;
  /** The values of the form for business information, by the names of its rows. */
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
  /** The identity service has confirmed the person, who may not have agreed yet to show it. */
  hasImID?: boolean;
  cityId?: number;
  takesCalls: boolean;
  /** Whether a kind of notification is switched on (1) or off (0), by the option's key. */
  notificationChoices?: Record<string, number>;
  wallet: Wallet;
  /** For prices that change with time: the last one shown, by purchase and session. */
  shownPrices?: Partial<Record<string, number>>;
  /** Until when the business is shown on the homepage, in milliseconds. */
  homepageUntil?: number;
  /** The remaining time on the homepage when the plan ended, in milliseconds. */
  homepageRest?: number;
  /** Added, but not confirmed with a code yet. */
  pendingPhone?: { country_code: string; contact: string };
  pendingEmail?: string;
};

export type Ad = {
  id: number;
  sellerId: number;
  /** The values and photos of its form, from which `describeAd` works out price, place, filters and so on. */
  form: SentForm;
  categoryId: number;
  /** A car that is still abroad has none. */
  cityId?: number;
  latitude?: number;
  longitude?: number;
  title: Texts;
  body: Texts;
  /** In dram. */
  price: number;
  /** The currency in which the seller named the price, if not dram. */
  currency?: number;
  /** Its price history, the oldest first. */
  prices: Price[];
  /** When it was posted, and when it was last republished; Unix seconds. */
  created: number;
  movedUp?: number;
  /** Paths below "/photos/": the kind and seed of a generated picture, or "upload/" and the name of an upload. */
  photos: string[];
  /** The names and values on the ad's page, and the few that cards show. */
  attributes: AdAttribute[];
  brief: ValueText[];
  /** The same as numbers, by filter name. */
  filters: Record<string, number[]>;
  promotions?: Partial<Record<ServiceName, Promotion>>;
  /** 9 deleted, 10 deactivated. */
  status?: 9 | 10;
  /** The result of checking an edited version, or the time of the check. */
  edit?: { result: 'reject' | 'alert' | 'success' } | { checkedBy: number };
  /** When its term ends, and when it was or will be moved up again; Unix seconds. */
  ends?: number;
  renewals?: number[];
  /** When to remind its owner, who asked for it, that renewing is free again; Unix seconds. */
  remindsOn?: number;
  /** Generated: its page also shows details that its form doesn't ask for. */
  isMadeUp?: boolean;
};

export type Person = {
  id: number;
  name: Texts;
  /** 0 private, 1 professional, 2 business. */
  accountType: 0 | 1 | 2;
  /** What the generated avatar shows. */
  picture: 'person' | 'logo' | undefined;
  since: number;
  rating?: number;
  reviews: number;
  isVerified: boolean;
  /** How fast the seller answers, 1 to 8; 0 while nobody has written yet. */
  responseLevel: number;
  contacts: Contact[];
  email?: string;
  password?: string;
  /** Signing in also requires a code. */
  hasSecondFactor?: boolean;
  about?: Texts;
  /** The short name in the URL of a business page. */
  cname?: string;
  /** The only category in which a business sells. */
  sells?: number;
};

/** The list in My Ads that shows the ad, by `AdTypeEnum`. "copy": none, but a form may still use the ad. */
type OwnList = 'copy' | 1 | 2 | 3 | 4;

export type OwnAd = Ad & {
  list: OwnList;
  /** The category that the marketplace suggests instead. */
  suggestedCategoryId?: number;
  /** When it will be approved; without this, it stays in moderation. */
  checkedBy?: number;
};

/** The values and photos that the form of an ad was sent with. */
export type SentForm = { values: AdValues; photos: { id: number; drawing: string }[] };

/** The values of an ad's form, by field name; names such as "x[]" have a list. */
export type AdValues = Record<string, string | string[] | undefined>;

/** The value of an ad's field as people read it; a plain string is the same in every language. */
export type ValueText = Texts | string;

/** One value, or several in `each`. */
type AdAttribute = { name: Texts; value?: ValueText; each: ValueText[] };

/** A price, and the time from which the ad had it; in dram and Unix seconds. */
export type Price = { price: number; time: number };

export type PromotionName = 'top' | 'homepage' | 'label';

/** The promotions that an ad can have: the paid ones, and the free highlight that comes with them. */
export type ServiceName = PromotionName | 'highlight';

/** A promotion that was bought for an ad, or that came free with a bought one; `expires` is in milliseconds. */
export type Promotion = { expires: number; days: number; labelId?: number };

export type Contact = {
  id: number;
  type: ContactType;
  country_code?: string;
  /** The number without the country's code, or a Skype name. */
  contact: string;
  /** Ticked on new ads, and shown on ads whose seller was never asked to choose. */
  isOnAds: boolean;
  /** Calls go through another number, which hides this one. */
  isMasked?: boolean;
};

/** The saved values of a form, by the names of its rows: texts, "day,month,year" and the paths of pictures. */
export type Values = Record<string, Texts | string | undefined>;

type SavedKind = 'ads' | 'searches' | 'users';

export type Saved = {
  id: string;
  user_note: string | null;
  /** In Unix seconds; ads posted after this count as new. */
  since: number;
  /** The parameters of a saved search. */
  query?: Query;
};

/** What a seller's page has besides the ads. */
export type Shop = {
  /** The path of the picture across the top. */
  banner?: string;
  isGrid?: boolean;
  /** The last page of ads isn't marked as such, so the app also asks for the empty page after it. */
  hasOpenEnd?: boolean;
  address?: Texts | string;
  /** By the day of the week from Monday; undefined for a closed day. */
  hours?: readonly (Hours | undefined)[];
  hoursNote?: Texts;
  description?: Texts | string;
  news?: Texts | string;
};

export type Hours = readonly [from: string, to: string];

/** One entry of a resume, with the values of its form. */
type ResumeEntry = { id: number; values: Values };

/** The personal part, and the entries by the server's numbers: 1 jobs, 2 education, 3 languages. */
export type Resume = { person: Values } & Record<1 | 2 | 3, ResumeEntry[]>;

/** How many uses are left, and how many there were at first. */
export type Uses = { available: number; from: number };

/** Postings, republishes and renewals paid in advance, for a category and those below it. */
export type Bundle = {
  id: number;
  categoryId: number;
  /** In milliseconds. */
  expires: number;
  postings: Uses;
  republishes: Uses;
  renewals: Uses;
};

export type Operation = {
  /** A top-up and its bonus have the same id. */
  id: number;
  /** In milliseconds. */
  time: number;
  /** In dram; what was spent is below zero. */
  amount: number;
  what: Texts;
  title?: string | Texts;
  /** How a top-up was paid. */
  method?: string;
  hasReceipt?: boolean;
};

export type Wallet = {
  number: string;
  balance: number;
  /** The newest first. */
  operations: Operation[];
};

/** What a notification is about, to find the ad or announcement that it opens. */
export type Subject = 'active' | 'edited' | 'expired' | 'republishable' | 'draft' | 'announcement';

export type AccountNotification = {
  action: NotificationActionType;
  type: NotificationIcon;
  subject: Texts;
  button: Texts;
  about?: Subject;
  /** Without it, the notification opens any ad that fits `about`. */
  adId?: number;
  /** Unix seconds. */
  time: number;
  isRead: boolean;
};

export type Message = {
  fromId: number;
  text: string;
  /** In Unix seconds. */
  time: number;
  /** Sent with the form for first messages; `signature` is the name that was typed there. */
  isFirst?: boolean;
  signature?: string;
  hasResume?: boolean;
};

export type Conversation = {
  id: number;
  sid: string;
  adId?: number;
  /** The ids of the two people; the first one started the conversation. */
  between: [number, number];
  messages: Message[];
  unreadBy: number[];
  /** For people who have deleted the conversation, by id: how many messages they no longer see. */
  deleted?: Partial<Record<number, number>>;
};

export type Review = {
  id: number;
  authorId: number;
  /** The reviewed person. */
  userId: number;
  rating: number;
  /** The result of the deal, as an index of `outcomes`. */
  outcome?: number;
  text: Texts | string;
  /** In Unix seconds. */
  time: number;
  reply?: { text: Texts | string; time: number };
  /** The reviewed person hasn't seen it yet. */
  isNew?: boolean;
  /** Hidden from the public pages by the moderators. */
  isHidden?: boolean;
};

/** The time is in milliseconds. */
export type Device = { device: string; app?: string; place?: Texts; ip?: string; time: number };

type ImIDRequest = { phone: string; polls: number };
