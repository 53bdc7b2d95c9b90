import type { GeoPoint } from '@/screens/ad/maps/mapRegions';
import type { AddressPoint } from '@/screens/ad/places/AddressSelectorParams';
import { type FormValues, idOf, isChosen, isEmpty } from '../attributes';

/** The positions in an address. `Hidden`: 1 if the ad doesn't show it; `MapName`: the street's name on the map. */
export const AddressPlace = { Hidden: 0, Street: 1, Building: 2, Apartment: 3, Point: 4, MapName: 5 } as const;

/** Always six entries: the server reads them by position. */
export const readAddress = (value: unknown): unknown[] =>
  Array.from({ length: 6 }, (_, place) => (Array.isArray(value) ? (value[place] ?? '') : ''));

/** Where the address is on the map; null if that isn't known. */
export function geoOf(value: unknown): GeoPoint | null {
  const point = readAddress(value)[AddressPlace.Point];
  if (!point) return null;
  const [lat, long] = String(point).split(',');
  return { lat, long };
}

/** The address with some entries changed. */
export const withPlaces = (value: unknown, places: Record<number, unknown>) =>
  readAddress(value).map((entry, place) => (place in places ? places[place] : entry));

export const withAddress = (value: unknown, street: string, { lat, long }: AddressPoint, building: string) =>
  withPlaces(value, {
    [AddressPlace.Street]: street,
    [AddressPlace.Building]: building,
    [AddressPlace.Point]: isEmpty(lat) ? '' : `${lat},${long}`,
  });

/**
 * The address after a choice of another town. Its point belongs to the town before, and is kept in `points`: an address
 * gets it back once that town is chosen again.
 */
export function moveAddress({ address, location }: FormValues, town: unknown, points: Map<string, unknown>) {
  // An address may be chosen before any town.
  if (!address || !isChosen(location)) return address;
  const { Street, Building, Point } = AddressPlace;
  const places = readAddress(address);
  const keyIn = (place: unknown) => [idOf(place), places[Street], places[Building]].join('\n');
  if (places[Point]) points.set(keyIn(location), places[Point]);
  return withPlaces(places, { [Point]: points.get(keyIn(town)) ?? '' });
}
