import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { PostLabelData } from './PostLabelData';

/** An ad as cards and rows show it: the server formats the texts, and leaves out what it doesn't have. */
export type ItemCardData = {
  id: Id;
  title?: string;
  subtitle?: string;
  price?: string;
  old_price?: string;
  price_diff?: string;
  /** 0: the price rose. */
  price_sign?: number;
  labels?: PostLabelData[];
  /** Stands over the picture of a grid card, if there are no `labels`. */
  label?: PostLabelData;
  preview_compat?: string;
  preview_attr?: string;
  /** Only on map cards. */
  attr?: string;
  /** "?" when the ad was opened by a link: its picture isn't known then. */
  thumb?: string;
  thumb_type?: string;
  photos?: string[];
  autoplay?: boolean | number;
  size?: string;
  /** A `CardHighlightEnum`, at times as a string. */
  highlight?: number | string;
  /** An `AdStatus`. */
  status?: number | string;
  category?: string;
  category_id?: number | string;
  date?: string;
  user_note?: string | null;
  /** 1 if the ad was opened from the saved ads. Nothing reads it yet. */
  from_saved?: 1;
  /** The placeholder for an ad without a picture; the `options` of a list override it. */
  noThumbUrl?: string;
};

export const itemCardShape: Shape<ItemCardData> = {
  title: 'text',
  labels: [{ text: 'text' }],
  label: { text: 'text' },
  photos: [],
};
