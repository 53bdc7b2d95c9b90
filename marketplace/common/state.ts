import type { ContactType } from '../../src/api/endpoints/ContactsData';
import type { BusinessVerificationStatus, NotificationActionType, NotificationIcon } from '../../src/common/enums';
import type { Query, Texts } from './call';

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
  /** The session in which a device was registered for push messages, by the device's token. */
  pushTokens: Map<string, string>;
  conversations: Conversation[];
  /** When the marketplace started, in Unix seconds. */
  began: number;
  /** Until when time has passed here, in Unix seconds: what had come by then is done and told. */
  passed: number;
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

export type Account = Omit<Person, 'picture' | 'rating' | 'reviews'> & {
  /** The drawing of the portrait or the logo, or the photo that was sent. */
  avatar?: string;
  /** Those whose accounts aren't here. */
  followers: number;
  saved: Record<SavedKind, Saved[]>;
  /** What the heart was taken off: its note is there again once it is pressed. */
  unsaved: Record<SavedKind, Saved[]>;
  /** Nobody has ever signed in to it: what it has on sale and on the homepage goes on by itself. */
  isMadeUp?: boolean;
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
  /** What each of their phones was told last that something costs, where that changes by itself. */
  toldPrices?: Partial<Record<string, number>>;
  /** Until when the business stands on the homepage, in milliseconds. */
  homepageUntil?: number;
  /** What was left of that when the plan ended, in milliseconds. */
  homepageRest?: number;
  /** Asked for, but not confirmed yet. */
  pendingPhone?: { country_code: string; contact: string };
  pendingEmail?: string;
};

export type Ad = {
  id: number;
  sellerId: number;
  /** What its form was sent with. What follows from that is worked out by `describeAd`. */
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
  /** What the seller named the price in, if not in dram. */
  currency?: number;
  /** All that it has cost, the oldest first. */
  prices: Price[];
  /** When it was posted, and when it was last published anew; Unix seconds. */
  created: number;
  movedUp?: number;
  /** Drawings by kind and seed, without an address. */
  photos: string[];
  /** Names and values as the ad's page lists them, and the few that cards have room for. */
  attributes: AdAttribute[];
  brief: Told[];
  /** The same as codes, by the names of the filters. */
  filters: Record<string, number[]>;
  /** What makes it more seen for a time. */
  promotions?: Partial<Record<ServiceName, Promotion>>;
  /** 9 deleted, 10 deactivated. */
  status?: 9 | 10;
  /** How the check of an edited version ended, or when it will. */
  edit?: { result: 'reject' | 'alert' | 'success' } | { checkedBy: number };
  /** When its term ends, and when it was or will be moved up again; Unix seconds. */
  ends?: number;
  renewals?: number[];
  /** When its owner wants to be told that it can be renewed for nothing; Unix seconds. */
  remindsOn?: number;
  /** The marketplace makes up more about it than its form asks for. */
  isMadeUp?: boolean;
};

export type Person = {
  id: number;
  name: Texts;
  /** 0 private, 1 professional, 2 business. */
  accountType: 0 | 1 | 2;
  /** The drawing of the avatar or the logo. */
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
  /** Signing in takes a code, too. */
  hasSecondFactor?: boolean;
  about?: Texts;
  /** The short name in the address of a business page. */
  cname?: string;
  /** The category that a business keeps to. */
  sells?: number;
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

/** What the form of an ad was sent with, by the names of its parts; "x[]" has a list. */
export type AdValues = Record<string, string | string[] | undefined>;

export type Told = Texts | string;

/** With a value, or with several. */
type AdAttribute = { name: Texts; value?: Told; each: Told[] };

/** What an ad cost from a day on; in dram and Unix seconds. */
export type Price = { price: number; time: number };

export type PromotionName = 'top' | 'homepage' | 'label';

/** What an ad can have for a time: what is sold, and the highlight that comes with it for nothing. */
export type ServiceName = PromotionName | 'highlight';

/** A service that an ad has had; `expires` is in milliseconds. */
export type Promotion = { expires: number; days: number; labelId?: number };

export type Contact = {
  id: number;
  type: ContactType;
  country_code?: string;
  /** The number behind the country's code, or a name in Skype. */
  contact: string;
  /** New ads begin with it, and those show it for which nobody has chosen. */
  isOnAds: boolean;
  /** Calls go by way of another number. */
  isMasked?: boolean;
};

/** What a form was saved with, by the names of its rows: texts, "day,month,year" and the drawings of pictures. */
export type Values = Record<string, Texts | string | undefined>;

type SavedKind = 'ads' | 'searches' | 'users';

export type Saved = {
  id: string;
  user_note: string | null;
  /** In Unix seconds; ads posted later are new to whoever saved it. */
  since: number;
  /** What a saved search asks for. */
  query?: Query;
};

/** What a seller's page has beside the ads. */
export type Shop = {
  /** The drawing across the top. */
  banner?: string;
  isGrid?: boolean;
  /** The page after the last one is empty, and nothing told so before. */
  hasOpenEnd?: boolean;
  address?: Texts | string;
  /** By the day of the week from Monday; closed without. */
  hours?: readonly (Hours | undefined)[];
  hoursNote?: Texts;
  description?: Texts | string;
  news?: Texts | string;
};

export type Hours = readonly [from: string, to: string];

/** What one entry of a resume was saved with. */
type ResumeEntry = { id: number; values: Values };

/** Filled in part by part; the numbers are the server's names of the kinds of entries. */
export type Resume = { person: Values } & Record<1 | 2 | 3, ResumeEntry[]>;

/** What is left, out of how many. */
export type Uses = { available: number; from: number };

/** Ads, and what is done with them later, paid in advance for one category and all below it. */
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
  /** A top-up and the bonus that came with it share one. */
  id: number;
  /** In milliseconds. */
  time: number;
  /** In dram; what was spent is below zero. */
  amount: number;
  what: Texts;
  title?: string | Texts;
  /** How it was paid, for money from outside. */
  method?: string;
  hasReceipt?: boolean;
};

export type Wallet = {
  number: string;
  balance: number;
  /** The newest first. */
  operations: Operation[];
};

/** What a notification's action is about, so that the right object can be looked up. */
export type Subject = 'active' | 'edited' | 'expired' | 'republishable' | 'draft' | 'announcement';

export type AccountNotification = {
  action: NotificationActionType;
  type: NotificationIcon;
  subject: Texts;
  button: Texts;
  about?: Subject;
  /** Without it, the action is about any ad that fits. */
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

export type Review = {
  id: number;
  authorId: number;
  /** Whom it is about. */
  userId: number;
  rating: number;
  /** What came of the deal: a place in `outcomes`. */
  outcome?: number;
  text: Texts | string;
  /** In Unix seconds. */
  time: number;
  reply?: { text: Texts | string; time: number };
  /** Whom it is about hasn't seen it yet. */
  isNew?: boolean;
  /** The moderators took it off the public pages. */
  isHidden?: boolean;
};

/** The time is in milliseconds. */
export type Device = { device: string; app?: string; place?: Texts; ip?: string; time: number };

type ImIDRequest = { phone: string; polls: number };
