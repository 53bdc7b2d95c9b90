import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';
import { type EmployerInfoData, employerInfoShape } from './EmployerInfoData';
import { type ItemCardData, itemCardShape } from './ItemCardData';
import { type ResumeData, resumeShape } from './ResumeData';
import { type UserCardData, userCardShape } from './UserCardData';

type Coordinate = number | string;
export type Point = [latitude: Coordinate, longitude: Coordinate];

export type ItemAttribute = {
  /** A picture's address, or "space" for an empty place as wide as one. */
  icon?: string;
  name?: string;
  value?: string | number | string[] | Record<string, string>;
};

type PriceHistoryEntry = {
  /** Unix seconds. */
  created: number;
  /** A `CurrencyType`. */
  currency: number;
  price: string;
};

export type CallListEntry = {
  text: string;
  phone: string;
  /** The number forwards to the seller's own. */
  is_number_masked?: boolean | number;
};

/** Related ads bring their picture in `photo`. */
type RelatedAd = ItemCardData & { photo?: string };

/** An ad in full. */
export type ItemViewData = Omit<ItemCardData, 'attr'> & {
  /** Says that the ad no longer exists; the reply then holds nothing else. */
  message?: string;

  /** For the owner: the ad's list, what the moderator says of it, and whether it can be republished. */
  mode?: AdTypeEnum;
  note?: string;
  can_republish?: boolean | number;

  /** The price in other currencies. */
  priceconv?: string[];
  location?: string;
  address?: string;
  latitude?: Coordinate | null;
  longitude?: Coordinate | null;
  coordinates?: Point;
  /** In kilometres, for an address that is only roughly known. */
  addr_radius?: number | null;
  /** Opposite corners of the place. */
  viewport?: [Point, Point];
  youtube_ids?: string[];
  /** By the title of their group. */
  gattr?: Record<string, ItemAttribute[]>;
  attr?: ItemAttribute[];
  compat?: { title?: string; data?: [string, string, string][] };
  poilist?: { title?: string; data?: [name: string, value: string, walking?: string][] };
  resume?: ResumeData;
  employerInfo?: EmployerInfoData;
  /** A text, or texts by the titles of their sections. */
  body?: string | Record<string, string>;
  body_title?: string;

  price_history?: { title?: string; data?: PriceHistoryEntry[] };
  footer?: { data?: string[] };
  user?: UserCardData;
  callList?: CallListEntry[];
  /** The conversation that the person already has about this ad. */
  conversation_sid?: Id;
  /** What the buttons for paid promotion say. */
  services?: { topText?: string; homeText?: string; labelText?: string };
  /** Whether each can be bought now. */
  can_add_top?: boolean | number;
  can_add_home?: boolean | number;
  can_add_label?: boolean | number;
  /** The text "0" for an ad without a photo. */
  has_photo?: string;
  homepage?: boolean | number;
  /** It has a paid label. */
  urgent?: boolean | number;
  isTop?: boolean | number;
  isFeatured?: boolean | number;
  isUrgent?: boolean | number;
  banner?: { type?: number | string; image?: string; post_id?: number | string; url?: string };
  related?: { name?: string; galleryView?: number; data?: RelatedAd[] };
};

export const itemViewShape: Shape<ItemViewData> = {
  ...itemCardShape,
  priceconv: [],
  coordinates: 'places',
  viewport: 'places',
  youtube_ids: [],
  gattr: { '*': [{ value: 'texts' }] },
  attr: [{ value: 'texts' }],
  compat: { data: ['places'] },
  poilist: { data: ['places'] },
  resume: resumeShape,
  employerInfo: employerInfoShape,
  body: 'texts',
  price_history: { data: [{}] },
  footer: { data: [] },
  user: userCardShape,
  callList: [{ text: 'text', phone: 'text' }],
  services: {},
  banner: {},
  related: { data: [itemCardShape] },
};
