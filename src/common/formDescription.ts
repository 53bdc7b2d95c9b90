import i18n from '@/i18n/i18n';
import { MAX_MULTIVALUE_LIMIT } from './constants';
import { isRecord } from './isRecord';

type NamedField = { name: string; label?: string; [member: string]: unknown };

/** The first field of that name in any section; members whose key begins with "_" are no sections. */
export function findFieldByName(form: object | null | undefined, name: string): NamedField | null {
  for (const [key, section] of Object.entries(form ?? {})) {
    if (key.startsWith('_') || !isRecord(section)) continue;
    const field = Object.values(section).find((candidate) => isRecord(candidate) && candidate.name === name);
    if (field) return field as NamedField;
  }
  return null;
}

/** The first of the named fields that holds too many values, with the text that says so. */
export function validateMultivalueLimit(
  values: Record<string, unknown>,
  names: string[],
  count = MAX_MULTIVALUE_LIMIT,
) {
  const key = names.find((name) => {
    const value = values[name];
    return Array.isArray(value) && value.length > count;
  });
  return key === undefined ? null : { errorMessage: i18n.t('maximum_items_allowed', { count }), key };
}

type Section = Record<string, unknown>;

type BundleForm = {
  sub_categories?: Record<string, { category_ids?: { title: string; id: number | string }[] }[]>;
  form?: Record<string, Section>;
  [member: string]: unknown;
};

/** These fields stand at the end of the bundle form, in this order. */
const LAST_FIELDS = ['category', 'sub_categories', 'number_of_postings', 'number_of_republishes', 'number_of_renewals'];

/** A copy of the bundle form in which the sub-category can be chosen too. */
export function addSubCategoryBundle<Form extends BundleForm>(
  _categories: unknown,
  form: Form,
  categoryId: number | string,
) {
  const subCategories = form.sub_categories?.[categoryId]?.[0]?.category_ids ?? [];
  const fields: Section = {
    ...form.form?.[0],
    sub_categories: {
      data: Object.fromEntries(subCategories.map(({ title, id }) => [title, id])),
      hint: '',
      id: '_idsub_categories',
      label: i18n.t('sub_category'),
      name: 'sub_categories',
      type: 'dropdown',
      value: '',
      valueLabel: 0,
    },
  };
  const place = ([key]: [string, unknown]) => LAST_FIELDS.indexOf(key);
  const firstSection = Object.fromEntries(Object.entries(fields).sort((a, b) => place(a) - place(b)));
  return { ...form, form: { ...(form.form?.[0] && form.form), 0: firstSection } };
}
