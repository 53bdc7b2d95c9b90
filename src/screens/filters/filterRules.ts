import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { DependentEntry, DependentRow, FilterForm, IdPair } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { getCategoryValueById } from '@/store/categoryTree';
import type { FilterValues } from '@/store/searchSlice';

export const FILTER_KEYS = {
  CATEGORY: 'c',
  VIEW_TYPE: 'viewType',
  QUERY: 'q',
  BRAND_ID: 'bid',
  MODEL_ID: 'mid',
  COMPAT_BRAND_ID: 'cc_bid',
  COMPAT_MODEL_ID: 'cc_mid',
  COMPAT_GENERATION_ID: 'cc_gid',
  CURRENCY: 'crc',
} as const;

export const LIMITS = {
  /** With this many options a row opens a sheet instead of showing them all. */
  PICKER_THRESHOLD: 30,
  MAX_BRAND_MODEL_SELECTION: 10,
  DEFAULT_CATEGORY_ID: -1,
} as const;

/** How many may be chosen in the sheet that a row opens. */
export const getSheetLimit = ({ multiselect = 0 }: DependentRow) =>
  multiselect > 0 ? multiselect : LIMITS.MAX_BRAND_MODEL_SELECTION;

type Entry = IdPair | Id;
export type FilterValue = Id | boolean | null | undefined | Entry[];

export const idOf = (entry: Entry) => (Array.isArray(entry) ? entry[1] : entry);

export const extractIds = (entries: unknown) =>
  Array.isArray(entries) ? (entries as Entry[]).map(idOf).join(',') : '';

/** The labels of the chosen values. A value that the options lack shows the label stored with it. */
export function getSelectedLabels(selected: Entry[] | Id | null | undefined, options: Record<string, Id>) {
  const labelOf = (id: Id) => Object.keys(options).find((label) => options[label] === id);
  const entries = Array.isArray(selected) ? selected : selected == null ? [] : [selected];
  return entries
    .map((entry) => labelOf(idOf(entry)) ?? (Array.isArray(entry) ? entry[0] : undefined))
    .filter(Boolean)
    .join(', ');
}

/** As many labels as fit on a line, then how many are left: "Gyumri, Artik +3". */
export function buildOneLineSummary(text: string | undefined, maxLength = 40) {
  const parts = (text ?? '').split(', ').filter(Boolean);
  if (parts.length < 2) return text ?? '';
  let shown = 1;
  while (shown < parts.length && parts.slice(0, shown + 1).join(', ').length <= maxLength) shown += 1;
  const line = parts.slice(0, shown).join(', ');
  return shown < parts.length ? `${line} +${parts.length - shown}` : line;
}

const normalizeValue = (value: FilterValue) => (typeof value === 'boolean' ? Number(value) : value);

const shouldDeleteFilterValue = (value: unknown) =>
  value === null || value === '' || (Array.isArray(value) && !value.length);

const dependents: Record<string, string[]> = {
  [FILTER_KEYS.BRAND_ID]: [FILTER_KEYS.MODEL_ID],
  [FILTER_KEYS.COMPAT_BRAND_ID]: [FILTER_KEYS.COMPAT_MODEL_ID, FILTER_KEYS.COMPAT_GENERATION_ID],
  [FILTER_KEYS.COMPAT_MODEL_ID]: [FILTER_KEYS.COMPAT_GENERATION_ID],
};

/** The keys of filters that are removed together with this one. */
const getDependentKeys = (key: string) => dependents[key] ?? [];

const omit = (values: FilterValues, keys: string[]): FilterValues =>
  Object.fromEntries(Object.entries(values).filter(([key]) => !keys.includes(key)));

/** The filters after a row's choice has changed. Above `limit`, the oldest value is removed. */
export function withFilter(values: FilterValues, key: string, value: FilterValue, limit?: number): FilterValues {
  const stored = normalizeValue(value);
  if (stored === undefined || shouldDeleteFilterValue(stored)) return omit(values, [key, ...getDependentKeys(key)]);
  return { ...values, [key]: limit && Array.isArray(stored) && stored.length > limit ? stored.slice(1) : stored };
}

/** What stays after a reset: the searched text isn't a filter. */
export function createPreservedFilters({ c, q, viewType }: FilterValues): FilterValues {
  return {
    ...(c !== undefined && { c }),
    ...(q !== undefined && { q }),
    ...(viewType !== undefined && { viewType }),
  };
}

/** The form without the options that depend on a brand; the next reply brings new ones. */
export const withoutDependentRows = (form: FilterForm): FilterForm => ({
  ...form,
  ...(form.brand && { brand: form.brand.map((row, i) => (i === 1 ? { ...row, data: {} } : row)) }),
  ...(form.compat && { compat: { ...form.compat, data: form.compat.data?.slice(0, 1) } }),
});

const kept: string[] = [FILTER_KEYS.CATEGORY, FILTER_KEYS.VIEW_TYPE, FILTER_KEYS.QUERY];

export const shouldResetBeActive = (values: FilterValues | null | undefined) =>
  Object.keys(values ?? {}).some((key) => !kept.includes(key));

/** Searches for similar ads store only the category's id. */
export const getCurrentCategoryId = ({ c = LIMITS.DEFAULT_CATEGORY_ID }: FilterValues): Id =>
  Array.isArray(c) ? c[1] : c;

/** "Vehicles/Cars", in the current language as far as the tree knows the category. */
export function formatCategoryLabel({ c }: FilterValues, fallback?: string, tree: CategoryTree = {}) {
  if (c === -1) return '';
  if (!Array.isArray(c)) return fallback ?? '';
  const [, id, storedParent] = c;
  const [title, , parent = storedParent] = getCategoryValueById(tree, id) ?? c;
  return parent && parent !== title ? `${parent}/${title}` : title;
}

/** The entries of a dependent row, grouped by brand or model; undefined for plain options. */
export function getEntries(row?: DependentRow): DependentEntry[] | undefined {
  const { list } = (row?.data ?? {}) as { list?: unknown };
  return Array.isArray(list) ? entriesOf(list) : undefined;
}

export const pairsOf = ({ models, generations }: DependentEntry) => models ?? generations;
const entriesOf = (data: unknown) =>
  Array.isArray(data) ? (data as (DependentEntry | null)[]).filter((entry) => entry !== null) : [];

/** All models, or all generations, in one record. Of equal names the last one stays. */
export const flattenCompatData = (data: unknown): Record<string, Id> =>
  Object.fromEntries(entriesOf(data).flatMap((entry) => pairsOf(entry) ?? []));

const groupBy = (data: unknown, keyOf: (entry: DependentEntry) => Id | undefined): Record<string, IdPair[]> =>
  Object.fromEntries(
    entriesOf(data).flatMap((entry) => {
      const [key, pairs] = [keyOf(entry), pairsOf(entry)];
      return key !== undefined && pairs ? [[key, pairs]] : [];
    }),
  );

export const buildCompatModelsByBrand = (data: unknown) => groupBy(data, ({ brand_id, id }) => brand_id ?? id);
export const buildCompatGenerationsByModel = (data: unknown) => groupBy(data, ({ model_id }) => model_id);
