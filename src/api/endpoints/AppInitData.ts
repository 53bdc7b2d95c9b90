import type { Shape } from '@/api/fitToShape';
import type { Id, ServerReply } from '@/api/replies';
import { type ItemCardData, itemCardShape } from './ItemCardData';
import { type MenuStripChip, menuStripChipShape } from './MenuStripChip';
import { type SavedAd, type SavedSearch, savedSearchShape, type SavedUser, savedUserShape } from './SavedRows';

/** A type of ad or of item, which people choose after the category, before the form. */
export type CategoryKind = { id: Id; title: string; icon?: string; params?: Record<string, unknown> };

export type CategoryRow = {
  /** Rows that are no categories have a name as their id, such as "bp". */
  id: Id;
  title: string;
  subtitle?: string;
  icon?: string;
  svgIcon?: string;
  svgIconDarkMode?: string;
  params?: { ad_type?: CategoryKind[]; sub_type_id?: CategoryKind[] };
};

/** Children by their parent's id; "0" holds the top level. */
export type CategoryTree = Record<string, CategoryRow[]>;

export type StoryTile = {
  id: Id;
  /** "0" opens the story, "1" is a link to a search. */
  type: string;
  title?: string;
  /** Hex colours without the "#". */
  bgcolor?: string;
  color?: string;
  bgimg?: string;
  url?: string;
};

export type BusinessLogo = { id: Id; thumb: string; user: { title: string; isBusinessUser?: boolean | number } };

type Section = { title?: string; key?: string; id?: Id; big?: number };
export type BusinessSection = Section & { type: 'bp'; data: BusinessLogo[] };
export type AdSection = Section & { type: string; data: ItemCardData[] };
export type HomeSection = BusinessSection | AdSection;

/** How many ads the person has in each state. */
export type AdCounts = Record<'active' | 'inactive' | 'pending' | 'rejected' | 'draft', number>;

export type AppInitData = {
  categories?: CategoryTree;
  featured?: HomeSection[];
  strip?: MenuStripChip[];
  stories?: StoryTile[];
  unreadMessages?: number;
  /** Ids of announcements by the screen that shows them; spelled so by the server. */
  featureAnnouncments?: Record<string, number[]>;
  fb_login?: boolean | number;
  google_login?: boolean | number;
  apple_login?: boolean | number;
  imID_login?: boolean | number;
  userVerified?: ServerReply['userVerified'];
  userVerifiedToAddPost?: boolean;
  postArmenianOnly?: boolean;
  adCounts?: AdCounts;
  extra?: {
    savedItems?: { ads: { list: SavedAd[] }; searches: { list: SavedSearch[] }; users: { list: SavedUser[] } };
  };
};

const kindShape = { title: 'text', params: { '*': 'any' } } as const;

export const appInitShape: Shape<AppInitData> = {
  categories: { '*': [{ title: 'text', params: { ad_type: [kindShape], sub_type_id: [kindShape] } }] },
  featured: [{ data: [{ ...itemCardShape, user: {} }] }],
  strip: [menuStripChipShape],
  stories: [{}],
  featureAnnouncments: { '*': [] },
  userVerified: 'any',
  adCounts: {},
  extra: {
    savedItems: {
      ads: { list: [itemCardShape] },
      searches: { list: [savedSearchShape] },
      users: { list: [savedUserShape] },
    },
  },
};
