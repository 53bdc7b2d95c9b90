import type { AddBundleForm, BundleField, BundlePrices, BundleSubCategories } from '@/api/endpoints/AddBundleForm';
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import { addSubCategoryBundle } from '@/common/formDescription';
import { readMoney } from '@/common/money';

/** The chosen ids by the names of their fields. */
export type BundleChoice = Partial<Record<string, Id>>;

/** What is chosen for somebody who comes from an ad; the sub-category counts only within its category. */
export const startChoice = (categories: CategoryTree = {}, category?: Id, subCategory?: Id): BundleChoice =>
  category && categories[category]
    ? { category, ...(subCategory !== undefined && { sub_categories: subCategory }) }
    : {};

/** Another category drops all that was chosen for the old one. */
export const changeChoice = (choice: BundleChoice, name: string, id: Id): BundleChoice =>
  name === 'category' ? { category: id } : { ...choice, [name]: id };

const needsSubCategory = ({ category }: BundleChoice, subCategories: BundleSubCategories = {}) =>
  category !== undefined && !!subCategories[category];

/** The fields to choose in, from top to bottom. */
export function fieldsOf(form: AddBundleForm, choice: BundleChoice): BundleField[] {
  const { form: sections } = addSubCategoryBundle({}, form, choice.category ?? '');
  const fields = Object.values(sections[0]) as BundleField[];
  return fields.filter(
    ({ type, name }) =>
      type === 'dropdown' && (name !== 'sub_categories' || needsSubCategory(choice, form.sub_categories)),
  );
}

/** The category that the bundle is for: the sub-category, where there are any and one is chosen. */
export const categoryOf = (choice: BundleChoice, subCategories?: BundleSubCategories) =>
  (needsSubCategory(choice, subCategories) && choice.sub_categories) || choice.category;

/** What the chosen bundle costs, once it can be bought. */
export function priceOf({ params }: BundlePrices, choice: BundleChoice, subCategories?: BundleSubCategories) {
  const entry = params?.find(({ key }) => key?.toLowerCase() === 'price');
  const price = readMoney(String(entry?.discounted_price || entry?.value || ''));
  const isComplete =
    choice.category !== undefined && (!needsSubCategory(choice, subCategories) || choice.sub_categories !== undefined);
  return isComplete && price > 0 ? price : undefined;
}

/** For how long the bundle can be used. */
export const validityOf = ({ params }: BundlePrices) =>
  params?.find(({ key, label }) => key?.toLowerCase() === 'expires_in' || /expires|valid/i.test(label ?? ''))?.value;
