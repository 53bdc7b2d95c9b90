import type { Shape } from '@/api/fitToShape';
import { type ItemCardData, itemCardShape } from './ItemCardData';

export type StorySection = { title?: string; key?: string; data?: ItemCardData[] };

type StoryHeader = {
  header_title?: string;
  header_body?: string;
  header_text_color?: string;
  header_background_color?: string;
  cover_url?: string;
  show_tabs?: boolean | number;
  tabs?: string[];
  tab_background_color?: string;
  tab_text_color?: string;
  /** The pictures that the article refers to by number. */
  [picture: `article_image_${string}`]: string | undefined;
};

type Layout =
  /** An article, unless `has_collection` is 1. */
  | { has_collection?: 0; article?: string }
  | { has_collection: 1; list_type: 0; list?: ItemCardData[] }
  | { has_collection: 1; list_type: 1; list?: StorySection[] };

/** A promotional page that the marketplace composes; `message` comes alone and says why it can't be shown. */
export type StoryData = { message?: string } & StoryHeader & Layout;

export const storyShape: Shape<StoryData> = {
  article: 'text',
  tabs: [],
  list: [{ ...itemCardShape, data: [itemCardShape] }],
};
