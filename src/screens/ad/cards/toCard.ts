import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';

const fields = [
  'id',
  'title',
  'price',
  'old_price',
  'price_diff',
  'price_sign',
  'labels',
  'label',
  'preview_compat',
  'preview_attr',
  'thumb',
  'thumb_type',
  'photos',
  'highlight',
  'status',
  'category',
  'category_id',
  'date',
  'noThumbUrl',
] as const satisfies (keyof ItemCardData & keyof ItemViewData)[];

/** What lists need of a full ad. They are stored on the phone with hundreds of ads, so the long texts stay out. */
export const toCard = (ad: ItemViewData) =>
  Object.fromEntries(
    fields.filter((field) => ad[field] !== undefined).map((field) => [field, ad[field]]),
  ) as ItemCardData;
