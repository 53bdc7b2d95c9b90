import type { AddBundleForm, BundleField, BundlePrices, BundleSubCategories } from '@/api/endpoints/AddBundleForm';
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { Id } from '@/api/replies';
import { addSubCategoryBundle } from '@/common/formDescription';
import { readMoney } from '@/common/money';
import { getChildren, hasChildren } from '@/store/categoryTree';

/** The chosen ids by the names of their fields. */
export type BundleChoice = Partial<Record<string, Id>>;

/** What is chosen at first when people come from an ad. `subCategory` only counts if the category has children. */
export function startChoice(categories: CategoryTree = {}, category?: Id, subCategory?: Id): BundleChoice {
  const top = getChildren(categories, 0).find(({ id }) => String(id) === String(category));
  if (!top) return {};
  const hasSubCategory = subCategory !== undefined && hasChildren(categories, top.id);
  return { category: top.id, ...(hasSubCategory && { sub_categories: subCategory }) };
}

/** Choosing another category resets all other choices. */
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

/** The category of the bundle: the chosen sub-category, otherwise the category itself. */
export const categoryOf = (choice: BundleChoice, subCategories?: BundleSubCategories) =>
  (needsSubCategory(choice, subCategories) && choice.sub_categories) || choice.category;

/** The price, once everything needed is chosen. */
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
