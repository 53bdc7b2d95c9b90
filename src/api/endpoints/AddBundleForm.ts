import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';

export type BundleField = {
  name: string;
  /** Only a "dropdown" has options to choose from. */
  type?: string;
  label?: string;
  /** Ids by label. */
  data?: Record<string, Id>;
  placeholder?: string;
};

/** By the id of the category that they belong to; only the first entry of each list counts. */
export type BundleSubCategories = Record<string, { category_ids?: { id: Id; title: string }[] }[]>;

export type AddBundleForm = {
  /** Fields by name; only the first section counts. */
  form?: Record<string, Record<string, BundleField>>;
  sub_categories?: BundleSubCategories;
  sub_categories_placeholder?: string;
  info?: string;
};

/** The prices of what is chosen. All values are texts ready to be shown. */
export type BundlePrices = {
  params?: { key?: string; label?: string; value?: string; discounted_price?: string | number }[];
  /** By the names of the fields. */
  hints?: Record<string, string>;
  sub_categories?: BundleSubCategories;
  discount_banner_title?: string;
  discount_banner_message?: string;
};

const subCategoriesShape: Shape<BundleSubCategories> = { '*': [{ category_ids: [{}] }] };

export const addBundleFormShape: Shape<AddBundleForm> = {
  form: { '*': { '*': { data: {} } } },
  sub_categories: subCategoriesShape,
};

export const bundlePricesShape: Shape<BundlePrices> = {
  params: [{}],
  hints: {},
  sub_categories: subCategoriesShape,
};
