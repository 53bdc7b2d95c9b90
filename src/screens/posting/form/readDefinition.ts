import type { CategoryTree } from '@/api/endpoints/AppInitData';
import type { ItemAddAttribute, ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { isRecord } from '@/common/isRecord';
import { withoutMarks } from '@/common/options';
import { findCategory } from '@/store/categoryTree';
import type { PostingStep } from '../PostingStep';
import {
  attributesOf,
  changeAttributes,
  choose,
  findLabel,
  type FormValues,
  idOf,
  isChosen,
  isEmpty,
  isSame,
  optionsOf,
} from './attributes';
import { geoOf } from './places/addressValue';
import { fixedPlaceOf, isLocation, placesOf, toPlaces } from './places/placeRules';

/**
 * A photo in the form: one that the server holds has an `id`, a new one the `name` of its upload. One that is still being
 * uploaded has neither.
 */
export type AdPhoto = {
  uri: string;
  id?: Id;
  name?: string;
  /** The same for all photos that were picked together; higher for those picked later. */
  pick?: number;
  /** The server didn't answer its upload. It is uploaded again when people send the ad. */
  isLost?: boolean;
};

export const isUploaded = ({ id, name }: AdPhoto) => id !== undefined || !!name;

/** Takes the ids in the type that the options have: the server returns some numbers as strings. */
function asOffered(attribute: ItemAddAttribute, ids: unknown[]) {
  const offered = Object.values(optionsOf(attribute));
  return [...new Set(ids.map((id) => offered.find((option) => isSame(option, id)) ?? id))];
}

function startingValue(attribute: ItemAddAttribute): unknown {
  const { type, value, valueLabel, data } = attribute;
  if (!isEmpty(valueLabel)) return [valueLabel, value];
  if (type === 'multicheck' && Array.isArray(value)) return asOffered(attribute, value);
  if (typeof value === 'string' && type !== 'dropdown') return withoutMarks(value);
  if (type !== 'dropdown' || !data || isEmpty(value)) return value;
  if (isLocation(attribute) && !fixedPlaceOf(attribute)) return toPlaces(attribute, value);
  const isKnown = findLabel(optionsOf(attribute), value) !== undefined;
  return isKnown ? choose(attribute, value as Id) : value;
}

/** The values that the form starts with, from the server's definition of it. */
export function readValues(info: ItemAddInfo): FormValues {
  const values: FormValues = {};
  for (const attribute of attributesOf(info)) {
    const { name, value, formElements = {}, inputElements = [] } = attribute;
    if (attribute.type === 'photos') continue;
    const geo = name === 'address' && geoOf(value);
    if (geo) values.geo = geo;
    values[name] = startingValue(attribute);
    for (const [key, { value: held, valueLabel }] of Object.entries(formElements)) {
      values[key] = isEmpty(valueLabel) ? held : [valueLabel, held];
    }
    for (const input of inputElements) values[input.name] = input.value;
  }
  return withOnlyOptions(info, values);
}

/** The value without the labels, which are in one language. */
const withoutWords = ({ type, multivalue }: ItemAddAttribute, value: unknown) => {
  if (type !== 'dropdown') return value;
  return Number(multivalue) === 1 && Array.isArray(value) ? value.map(idOf) : idOf(value);
};

/**
 * After the form's definition was reloaded, keeps what people have entered, but with the new labels. Takes the server's
 * value only where they have changed nothing since `sent`.
 */
export function keepTyped(info: ItemAddInfo, typed: FormValues, sent: FormValues = {}): FormValues {
  const isNewer = (name: string) => typed[name] !== sent[name];
  const names = attributesOf(info).map(({ name }) => name);
  const described = changeAttributes(info, (attribute) =>
    isNewer(attribute.name)
      ? { value: withoutWords(attribute, typed[attribute.name]), valueLabel: undefined }
      : undefined,
  );
  // Options that depend on another choice may not be loaded yet. What was chosen among them keeps its label.
  const isUnknown = (name: string, value: unknown) =>
    !names.includes(name) || (Array.isArray(typed[name]) && !Array.isArray(value));
  const updates = Object.entries(readValues(described)).filter(
    ([name, value]) => value !== undefined && value !== null && !(isNewer(name) && isUnknown(name, value)),
  );
  return { ...typed, ...Object.fromEntries(updates) };
}

/** Takes the type of ad from the form's definition, unless the category asks for it before the form. */
export function withKind(step: PostingStep, info: ItemAddInfo, categories: CategoryTree | undefined): PostingStep {
  const category = findCategory(categories, step.categoryId);
  const kind = info.type?.ad_type?.value;
  return category && !category.params?.ad_type && !isEmpty(kind) ? { ...step, type: kind as Id } : step;
}

/** Chooses the only option where a list has just one. */
export function withOnlyOptions(info: ItemAddInfo | undefined, values: FormValues): FormValues {
  const taken = attributesOf(info).flatMap((attribute) => {
    const { name, type } = attribute;
    const only = type === 'dropdown' && !Array.isArray(attribute.data) ? fixedPlaceOf(attribute) : undefined;
    return only && !isChosen(values[name]) ? [[name, only.choice]] : [];
  });
  return taken.length ? { ...values, ...Object.fromEntries(taken) } : values;
}

export const readPhotos = (info: ItemAddInfo): AdPhoto[] => {
  const value = attributesOf(info).find(({ type }) => type === 'photos')?.value;
  const photos = Array.isArray(value) ? (value.filter(isRecord) as { url: string; id: Id }[]) : [];
  return photos.map(({ url, id }) => ({ uri: url, id }));
};

/** The middle of the chosen region or city, from which an address is looked for. */
export function readRegionPoint(info: ItemAddInfo) {
  const location = attributesOf(info).find(({ name }) => name === 'location');
  const point = location && placesOf(location).find(([name]) => name === location.valueLabel)?.[2];
  return point && { lat: point[0], long: point[1] };
}
