import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { LocationList } from './LocationList';

export const FILTER_TYPES = {
  CHECKBOX: 'checkbox',
  RADIOGROUP: 'radiogroup',
  RANGE_INT: 'range_int',
  LIST: 'list',
  RANGE_LIST: 'range_list',
} as const;

/** Values by their labels, as a record or as rows in the order to show. */
export type OptionData = Record<string, Id> | { key: Id; value: Id }[];

/** One row of the form: its choice is stored under `name`. */
export type FilterFormRow = {
  name: string;
  title?: string;
  type?: (typeof FILTER_TYPES)[keyof typeof FILTER_TYPES];
  /** The options by their labels. For a range, the names that its two bounds are stored under, by their labels. */
  data?: OptionData;
  /** What each bound of a "range_list" offers. */
  values?: OptionData;
  default?: Id;
  /** How many chips may be chosen in the row itself. */
  multi_select?: number;
  /** How many may be chosen in the sheet. */
  multiselect?: number;
};

export type IdPair = [label: string, id: Id];

/** Models of a brand, or generations of a model. */
export type DependentEntry = {
  id?: Id;
  brand_id?: Id;
  model_id?: Id;
  models?: IdPair[];
  generations?: IdPair[];
};

type Popular = Record<string, Id> | { title?: string; list?: Record<string, Id> };

/** A row whose options may lie under `list`, or depend on another row's choice. */
export type DependentRow = Omit<FilterFormRow, 'data'> & {
  data?: OptionData | { list?: OptionData | DependentEntry[] };
  popular_brands?: Popular;
};

export type AttributeSection = { sectionTitle?: string; data?: FilterFormRow[] };

/** The filters for a category; sections that it doesn't have are undefined. */
export type FilterForm = {
  location?: { name: string; title?: string; data?: LocationList };
  category?: { title?: string };
  brand?: DependentRow[];
  subtype?: FilterFormRow;
  compat?: { options?: { title?: string }; data?: DependentRow[] };
  show_only?: FilterFormRow[];
  sort_by?: FilterFormRow[];
  carreg?: FilterFormRow;
  price?: FilterFormRow;
  sq_price?: FilterFormRow;
  currency?: FilterFormRow;
  condition?: FilterFormRow;
  attr?: FilterFormRow[] | AttributeSection[];
};

const rowShape = { data: 'either', values: 'either' } as const;
const dependentRowShape = { ...rowShape, popular_brands: { list: {} } };

export const filterFormShape: Shape<FilterForm> = {
  location: { data: { '*': ['places'] } },
  category: {},
  brand: [dependentRowShape],
  subtype: rowShape,
  compat: { options: {}, data: [dependentRowShape] },
  show_only: [rowShape],
  sort_by: [rowShape],
  carreg: rowShape,
  price: rowShape,
  sq_price: rowShape,
  currency: rowShape,
  condition: rowShape,
  attr: [rowShape],
};
