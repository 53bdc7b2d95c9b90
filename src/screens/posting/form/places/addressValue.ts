import type { AddressPoint } from '@/screens/ad/places/AddressSelectorParams';
import { isEmpty } from '../attributes';

/** The positions in an address. `Hidden`: 1 if the ad doesn't show it; `MapName`: the street's name on the map. */
export const AddressPlace = { Hidden: 0, Street: 1, Building: 2, Apartment: 3, Point: 4, MapName: 5 } as const;

/** Always six entries: the server reads them by position. */
export const readAddress = (value: unknown): unknown[] =>
  Array.from({ length: 6 }, (_, place) => (Array.isArray(value) ? (value[place] ?? '') : ''));

/** The address with some entries changed. */
export const withPlaces = (value: unknown, places: Record<number, unknown>) =>
  readAddress(value).map((entry, place) => (place in places ? places[place] : entry));

export const withAddress = (value: unknown, street: string, { lat, long }: AddressPoint, building: string) =>
  withPlaces(value, {
    [AddressPlace.Street]: street,
    [AddressPlace.Building]: building,
    [AddressPlace.Point]: isEmpty(lat) ? '' : `${lat},${long}`,
  });
