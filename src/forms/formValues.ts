import { type FormRow, formRowShape, FormRowType, type FormSchema } from '@/api/endpoints/FormSchema';
import { fitToShape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import { bustCache } from '@/common/bustCache';
import { getDataMap } from '@/common/getDataMap';
import { getImageUri } from '@/common/getImageUri';
import { isRecord } from '@/common/isRecord';

/**
 * The values of a form, by the names of its rows. A second key, "__asset__" and the row's name, marks pictures; opening
 * hours have three keys for each day, see `dayKeys`.
 */
export type FormValues = Record<string, unknown>;

export type FormSection = { key: string; title?: string; description?: string; rows: FormRow[] };

export const toStringValue = (value: unknown) => (value === null || value === undefined ? '' : String(value));

export const toStringArray = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((member) => typeof member === 'string') : [];

/** Switches hold 1, "1" or true for on. */
export const isOn = (value: unknown) => Number(value) === 1;

/** The number 0 means that nothing is chosen. If it is among the options, it is held as a string. */
export const toChoice = (value: unknown, options: Record<string, Id> = {}) =>
  value === 0 && Object.values(options).some((option) => String(option) === '0') ? '0' : value;

const PICTURES: string[] = [FormRowType.Asset, FormRowType.AssetLogo, FormRowType.AssetCover, FormRowType.Document];

export function getImageUriWithCacheBust(picture: unknown, cacheKey?: number) {
  const address = getImageUri(picture);
  return address && cacheKey ? bustCache(address, cacheKey) : address || undefined;
}

type AddressTuple = [state: number, street: string, building: string | null];

/** An address as the server sends it. Unless `state` is 0, no address is set and the row starts empty. */
export function toAddressTuple(value: unknown): AddressTuple | null {
  if (!Array.isArray(value)) return null;
  const [state, street, building] = value;
  if (typeof state !== 'number' || typeof street !== 'string') return null;
  return [state, street, typeof building === 'string' ? building : null];
}

/** Puts the building behind the street, before the district. */
export function formatAddress([, street, building]: AddressTuple) {
  const [first, ...places] = street.split(',').map((piece) => piece.trim());
  const number = building ? ` ${building}` : '';
  return places.length ? [first + number, ...places].join(', ') : street + number;
}

/** The three keys of a day's opening hours: whether it is open, from when, until when. */
export const dayKeys = (name: string, day: number) => [0, 1, 2].map((part) => `${name}[${part}][${day}]`);

type FormDialect = {
  /** The older forms: see `readSections` and `getInitialValues`. */
  isOlder?: boolean;
  /** Addresses are searched for, and shown, with their building. */
  useLegacyApiForMap?: boolean;
};

/**
 * The sections in their order, without keys that begin with "_". In older forms an array is a section too, and one
 * without rows still shows its title.
 */
export function readSections(schema: FormSchema | undefined, { isOlder }: FormDialect = {}): FormSection[] {
  return listSections(schema, isOlder).filter(({ key }) => !key.startsWith('_'));
}

function listSections(schema: FormSchema | undefined, isOlder?: boolean): FormSection[] {
  if (!Array.isArray(schema?._sectionOrder)) return [];
  return schema._sectionOrder.map(String).flatMap((key) => {
    const section = schema[key];
    if (!(isOlder ? section && typeof section === 'object' : isRecord(section))) return [];
    return {
      key,
      title: schema._sectionTitles?.[key],
      description: schema._sectionDescriptions?.[key],
      rows: fitToShape(Object.values(section as object).filter(isRecord), [formRowShape]) as FormRow[],
    };
  });
}

/** The initial values of a form. Older forms omit what is off, 0 or empty, and include those of hidden sections. */
export function getInitialValues(schema: FormSchema | undefined, dialect: FormDialect = {}): FormValues {
  const { isOlder, useLegacyApiForMap } = dialect;
  const values: FormValues = {};
  const set = (name: string, value: unknown) => {
    if (isOlder ? value : value !== null && value !== undefined) values[name] = value;
  };

  const sections = isOlder ? listSections(schema, true) : readSections(schema);
  for (const row of sections.flatMap(({ rows }) => rows)) {
    const { name, type, value } = row;
    const address = type === FormRowType.Address ? toAddressTuple(value) : null;
    if (isOlder ? type === FormRowType.Asset : PICTURES.includes(type)) values[`__asset__${name}`] = 1;
    if (type === FormRowType.DaysOfTheWeek) Object.assign(values, readOpeningHours(row));
    else if (address) address[0] === 0 && set(name, useLegacyApiForMap ? formatAddress(address) : address[1]);
    else if (type === FormRowType.Dropdown) set(name, toChoice(value, getDataMap(row.data)));
    else if (isOlder || type !== FormRowType.Address) set(name, value);
  }
  return values;
}

function readOpeningHours({ name, days, value, hours_from, hours_to }: FormRow) {
  const entries = Object(value) as Record<number, unknown>;
  const values: FormValues = {};
  toStringArray(days).forEach((_, day) => {
    const hours = entries[day];
    if (!hours) return;
    const [open, ...times] = dayKeys(name, day);
    values[open] = 1;
    if (!Array.isArray(hours)) return;
    times.forEach((key, end) => {
      const time = toChoice(hours[end], end ? hours_to : hours_from);
      if (time) values[key] = time;
    });
  });
  return values;
}

/** Removes the spaces around strings. The fields keep them, as people may still be typing. */
export const trimFormValues = (values: FormValues): FormValues =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => [
      key,
      typeof value === 'string' && !key.startsWith('__asset__') ? value.trim() : value,
    ]),
  );
