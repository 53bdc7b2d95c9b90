import type { ItemAddAttribute } from '@/api/endpoints/ItemAddInfo';
import type { LocationEntry, LocationList } from '@/api/endpoints/LocationList';
import type { Id } from '@/api/replies';
import type { GeoPoint } from '@/screens/ad/maps/mapRegions';
import { type Choice, isEmpty, isSame } from '../attributes';

/** Most places have a map point. */
type PlaceEntry = [...entry: LocationEntry, point?: [latitude: Id, longitude: Id]];

type PlaceOption = Id | { id: Id; coordinates?: [latitude: Id, longitude: Id] };

export const isLocation = ({ name, type }: ItemAddAttribute) =>
  type === 'dropdown' && (name === 'location' || name === 'service_area');

/** All places in the list. Empty if the server sends only a single place. */
export const placesOf = ({ data }: Pick<ItemAddAttribute, 'data'>): PlaceEntry[] =>
  Object.values((data ?? {}) as LocationList).flatMap((group) =>
    Array.isArray(group) ? group.filter(Array.isArray) : [],
  );

/** The only place there is, if nothing is left to choose. */
export function fixedPlaceOf({
  data,
}: Pick<ItemAddAttribute, 'data'>): { choice: Choice; point?: GeoPoint } | undefined {
  const [[name, option] = [], ...others] = Object.entries((data ?? {}) as Record<string, PlaceOption>);
  if (name === undefined || option === undefined || others.length || Array.isArray(option)) return undefined;
  if (typeof option !== 'object') return { choice: [name, option] };
  const { id, coordinates } = option;
  return { choice: [name, id], point: coordinates && { lat: coordinates[0], long: coordinates[1] } };
}

const isId = (value: unknown): value is Id => typeof value === 'number' || typeof value === 'string';

/** Replaces ids by places with names. Of several, those that are no longer offered are left out; a single one stays. */
export function toPlaces(attribute: ItemAddAttribute, value: unknown) {
  const places = placesOf(attribute);
  const find = (id: unknown) => places.find(([, placeId]) => isSame(placeId, Number(id)));
  if (Number(attribute.multivalue) !== 1) return isId(value) && !isEmpty(value) ? (find(value) ?? value) : value;
  return Array.isArray(value) && attribute.data && value.every(isId)
    ? value.flatMap((id) => [find(id)].filter((place) => !!place))
    : value;
}

/** The text of a location row. */
export function placeText({ multivalue }: ItemAddAttribute, value: unknown) {
  if (isEmpty(value)) return '';
  if (!Array.isArray(value)) return String(value);
  if (Number(multivalue) !== 1) return String(value[0] ?? '');
  return value
    .map((place) => String((Array.isArray(place) ? place[0] : place) ?? ''))
    .filter(Boolean)
    .join(', ');
}

/** The map point of a place chosen in the sheet; a place that came with the form has it in `regionPoint`. */
export function pointOf(value: unknown): GeoPoint | undefined {
  const point: unknown = Array.isArray(value) ? value[2] : undefined;
  return Array.isArray(point) ? { lat: point[0] as Id, long: point[1] as Id } : undefined;
}

/** The ids that the sheet starts with. */
export function chosenPlaces({ multivalue }: ItemAddAttribute, value: unknown): Id | Id[] {
  if (isEmpty(value)) return 0;
  if (Number(multivalue) !== 1) return (Array.isArray(value) ? value[1] : value) as Id;
  const ids = Array.isArray(value)
    ? value.map((place: unknown) => (Array.isArray(place) ? place[1] : place) as Id)
    : String(value).split(',').map(Number);
  return ids.filter((id) => !isEmpty(id) && id !== 0 && !Number.isNaN(id));
}
