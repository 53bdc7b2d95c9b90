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

type Words = { street: string; building: string };

type KnownPlace = Words & { point: AddressPoint; markerName: string };

/** What people have typed or chosen, and the places that can belong to it. */
export type Address = Words & {
  /** What the map has found, the newest first. Each place belongs to exactly its own words. */
  known: KnownPlace[];
  /** Where people have put the pin, if the map knows no street there. It belongs to whatever they call it. */
  pin?: AddressPoint;
};

export const isSameText = (one: Words, other: Words) => one.street === other.street && one.building === other.building;

export const isEmpty = ({ street, building }: Words) => !street && !building;

/** The address that the screen opens with. Its place counts as one with a street until the map says otherwise. */
export function getStart(params: AddressSelectorParams): Address {
  const { useLegacyApi, street = '', building = '', geo, isRegionCords } = params;
  const words = { street, building };
  const isPlaced = hasPoint(geo) && !isRegionCords && !isEmpty(words);
  return { ...words, known: isPlaced ? [{ ...words, point: geo, markerName: useLegacyApi ? street : '' }] : [] };
}

export const findKnown = (address: Address) => address.known.find((place) => isSameText(place, address));

export const getPlace = (address: Address) => findKnown(address)?.point ?? address.pin ?? noPoint;

/** A house number belongs to its street: it goes when people type another one, and is back with the old one. */
export function withStreet(address: Address, street: string): Address {
  const known = address.known.find((place) => place.street === street);
  return { ...address, street, building: known?.building ?? (address.pin ? address.building : '') };
}

/** The address once the map has found it at `point`. */
export const withKnown = (address: Address, point: AddressPoint, markerName = address.street): Address => ({
  ...address,
  known: [{ street: address.street, building: address.building, point, markerName }, ...address.known],
});

/** The address once the map has said that it knows no street at one of its places. */
export const withoutStreet = (address: Address, point: AddressPoint): Address => ({
  ...address,
  known: address.known.filter((place) => place.point !== point),
  pin: point,
});

/** The address once the map has said what is at the pin. `keepsWords`: people have typed others meanwhile. */
export function withPin(
  address: Address,
  point: AddressPoint,
  { address: whole, street, building = '' }: AddressAtPoint,
  keepsWords = false,
): Address {
  const words = { street: address.street, building: address.building };
  if (street) {
    const there = withKnown({ ...address, street: whole || street, building, pin: undefined }, point);
    return keepsWords ? { ...there, ...words } : there;
  }
  // The words of a house don't fit here. Others may be what people call the place.
  const isHouse = !keepsWords && !!findKnown(address);
  return { ...(isHouse ? { street: '', building: '' } : words), known: [], pin: point };
}

/** The arguments for `selectValue` on "Save"; undefined if the address is as the screen opened with it. */
export function getSaved(
  address: Address,
  params: AddressSelectorParams,
): Parameters<AddressSelectorParams['selectValue']> | undefined {
  const start = getStart(params);
  // Without words the form would show nothing of the place.
  const point = isEmpty(address) ? noPoint : getPlace(address);
  const isChanged = !isSameText(address, start) || !isSamePoint(point, getPlace(start));
  return isChanged ? [address.street, point, address.building] : undefined;
}
