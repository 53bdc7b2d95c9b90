import type { Shape } from '@/api/fitToShape';
import type { Id, PageEnvelope } from '@/api/replies';
import { type FilterForm, filterFormShape } from './FilterForm';
import { type ItemCardData, itemCardShape } from './ItemCardData';
import type { SectionItemsOptions } from './SectionItemsReply';
import { type UserCardData, userCardShape } from './UserCardData';

/** A seller as the seller's own page shows them. */
export type SellerData = UserCardData & {
  /** 1: a business page with the large header. */
  avatar_type?: number;
  /** 1: the ads stand in a grid. */
  display_type?: number;
  /** Above 0: the small picture in the bar is square. */
  status?: number;
  /** A number, or a text that holds it. */
  num_ads?: Id;
  num_followers?: Id;
  show_search?: number;
  show_filters?: number;
  show_msg?: boolean | number;
  /** "Viber: 091 23 45 67", or a bare number. */
  callList?: string[];
  news?: string;
  banner_img?: string;
  address?: string;
  latitude?: Id;
  longitude?: Id;
  /** In words, for businesses whose days aren't known. */
  working_hours?: string;
  description?: string;
};

export type SortOrder = {
  title?: string;
  /** Values by their labels, in the order to show. */
  data?: Record<string, Id>;
  /** The order that the server uses unless people choose one. */
  value?: Id;
};

/** The title ends in the number of the seller's ads in that category: "Cars (12)". */
export type SellerCategory = { id?: Id; title?: string };

/** A seller with one page of their ads. */
export type UserInfoPageData = PageEnvelope<ItemCardData> & {
  user?: SellerData;
  options?: { noThumbUrl?: string };
  filters?: { filters?: FilterForm; options?: SectionItemsOptions };
  order?: SortOrder;
  categoryList?: SellerCategory[];
  /** The signed-in person's conversation with the seller. */
  conversation_sid?: Id;
};

export const userInfoPageShape: Shape<UserInfoPageData> = {
  list: [itemCardShape],
  user: { ...userCardShape, callList: [], description: 'text', news: 'text' },
  options: {},
  filters: { filters: filterFormShape, options: { center: {} } },
  order: { data: {} },
  categoryList: [{}],
};
