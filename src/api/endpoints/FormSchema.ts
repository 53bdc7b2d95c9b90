import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';

export const FormRowType = {
  Text: 'text',
  Email: 'email',
  Password: 'password',
  Textarea: 'textarea',
  Checkbox: 'checkbox',
  Switch: 'switch',
  Dropdown: 'dropdown',
  Address: 'address',
  Asset: 'asset',
  AssetLogo: 'asset_logo',
  AssetCover: 'asset_cover',
  Document: 'document',
  DaysOfTheWeek: 'days_of_the_week',
  DayMonthYear: 'day_month_year',
} as const;

export type FormRowType = (typeof FormRowType)[keyof typeof FormRowType];

export type FormRow = {
  /** The key of the value and of its error, and the name of the field in the saved form data. */
  name: string;
  type: FormRowType;
  label?: string;
  /** What the server holds now. */
  value?: unknown;
  placeholder?: string;
  maxlength?: number;
  /** 1: read-only; for dropdowns, switches and dates. */
  disabled?: Id | boolean;
  /** Only for switches. */
  description?: string;
  showDescriptionOutside?: boolean | number;
  /** The options of a dropdown: label to value. */
  data?: unknown;
  /** Only for addresses: the point that the map shows first. */
  geo?: { lat?: number; lng?: number };

  // A picture: its proportions, the size of its thumbnail, and a note on the size wanted
  width?: number;
  height?: number;
  display_width?: number;
  display_height?: number;
  resinfo?: string;

  // Opening hours: the names of the days, and the times to choose from, label to value
  days?: unknown[];
  hours_from?: Record<string, Id>;
  hours_to?: Record<string, Id>;

  // A date: the years to choose from, and whether it has a day
  minYear?: number;
  maxYear?: number;
  showDay?: boolean | number;

  /** The keyboard type of a "textarea". */
  keyboard?: string;
};

export const formRowShape: Shape<FormRow> = {
  value: 'any',
  data: 'any',
  geo: {},
  days: 'places',
  hours_from: {},
  hours_to: {},
};

/** A form as the server describes it. Each key that `_sectionOrder` lists holds the rows of a section. */
export type FormSchema = {
  _sectionOrder?: string[];
  _sectionTitles?: Record<string, string>;
  _sectionDescriptions?: Record<string, string>;
  /** Stands above the form. */
  info?: string;
  [section: string]: unknown;
};

const formSchemaShape: Shape<FormSchema> = {
  _sectionOrder: ['text'],
  _sectionTitles: {},
  _sectionDescriptions: {},
  info: 'text',
  '*': 'any',
};

/** Options for form requests: not cached after the form closes, as saving may have changed the values. */
export const uncachedForm = { shape: formSchemaShape, keepUnusedDataFor: 0 };
