import type { AddressAtPoint } from '@/api/endpoints/location';
import { MapMode } from '@/common/enums';
import type { AddressPoint, AddressSelectorParams } from './AddressSelectorParams';
import type { GeoPoint } from '../maps/mapRegions';

/** Tells the caller that the address has no known position. */
export const noPoint: AddressPoint = { long: '', lat: '' };

/** Forms without a point pass zeros. */
export const hasPoint = (point: GeoPoint | null | undefined): point is AddressPoint =>
  !!Number(point?.lat) && !!Number(point?.long);

const isSamePoint = (one: AddressPoint, other: AddressPoint) =>
  Number(one.lat) === Number(other.lat) && Number(one.long) === Number(other.long);

export const needsBuilding = ({ useLegacyApi, streetOnly }: AddressSelectorParams) =>
  !useLegacyApi && streetOnly === MapMode.StreetOnly;

export type Words = { street: string; building: string };

export type AddressField = keyof Words;

/**
 * A place on the map. With `words`, it belongs to that street and number only. Without, it is people's own pin, where
 * the map knows no street: it belongs to whatever they call it.
 */
type Place = { point: AddressPoint; words?: Words; markerName?: string };

/** What people have typed or chosen. */
export type Address = Words & {
  /** The places that may belong to the words: the newest first, people's own pin last. */
  places: Place[];
  /** The last street with a house number, if people have typed another street since. */
  numbered?: Words;
};

const isSameText = (one: Words, other: Words) => one.street === other.street && one.building === other.building;

export const isEmpty = ({ street, building }: Words) => !street && !building;

/** Whether people have only typed on in this field since `before`. */
export const isContinued = (before: Words, now: Words, field: AddressField) =>
  now[field].startsWith(before[field]) && isSameText({ ...before, [field]: now[field] }, now);

export const placeOf = (address: Address) => address.places.find(({ words }) => !words || isSameText(words, address));

/** The address that the screen opens with. Until the map has answered, its point counts as one on a known street. */
export function openAddress(params: AddressSelectorParams): Address {
  const { useLegacyApi, street = '', building = '', geo, isRegionCords } = params;
  const words = { street, building };
  const isPlaced = hasPoint(geo) && !isRegionCords;
  return { ...words, places: isPlaced ? [{ words, point: geo, markerName: useLegacyApi ? street : '' }] : [] };
}

/** A house number belongs to its street: it goes when people type another one, and is back with the old one. */
export function withStreet(address: Address, street: string): Address {
  const { places, building } = address;
  const hasOwnPin = places.some(({ words }) => !words);
  if (hasOwnPin) return { ...address, street };
  const numbered = building ? { street: address.street, building } : address.numbered;
  return numbered?.street === street ? { ...numbered, places } : { street, building: '', places, numbered };
}

/** The address without people's own pin. */
export const withoutPin = (address: Address): Address => ({
  ...address,
  places: address.places.filter(({ words }) => words),
});

/** The address once the map has found it at `point`. */
export function withKnown(address: Address, point: AddressPoint, markerName = address.street): Address {
  const { street, building, places } = withoutPin(address);
  return { street, building, places: [{ words: { street, building }, point, markerName }, ...places] };
}

/**
 * The address after the map has said what is at the pin. With `keepsWords`, the words stay: people have typed them
 * since, or the screen opened with them.
 */
export function withPin(address: Address, point: AddressPoint, there: AddressAtPoint, keepsWords: boolean): Address {
  const { street, building = '' } = there;
  const known = withoutPin(address);
  if (street) return keepsWords ? known : withKnown({ ...known, street: there.address || street, building }, point);
  if (keepsWords) return { ...known, places: [...known.places.filter((place) => place.point !== point), { point }] };
  // A known street and number don't fit here. Other words stay: they may be people's own name for the place.
  const isHouse = !!placeOf(address)?.words;
  return { ...(isHouse ? { street: '', building: '' } : address), places: [{ point }] };
}

/** The arguments for `selectValue` on "Save"; undefined if the address is as the screen opened with it. */
export function getChange(
  opened: Address,
  address: Address,
): Parameters<AddressSelectorParams['selectValue']> | undefined {
  // Drops the point if there is no street or number, as the form couldn't show it.
  const pointOf = (shown: Address) => (isEmpty(shown) ? undefined : placeOf(shown)?.point) ?? noPoint;
  const point = pointOf(address);
  const isChanged = !isSameText(address, opened) || !isSamePoint(point, pointOf(opened));
  return isChanged ? [address.street, point, address.building] : undefined;
}
