import type { AddressSuggestion } from '@/api/endpoints/location';
import type { MapPoint, MapRegion } from '@/common/MapRegion';
import { MapMode } from '@/common/enums';
import type { AddressPoint, AddressSelectorParams } from './AddressSelectorParams';
import type { Coordinate, GeoPoint } from '../maps/mapRegions';

/** Tells the caller that the address has no known position. */
export const noPoint: AddressPoint = { long: '', lat: '' };

/** Forms without a point pass zeros. */
export const hasPoint = (point: GeoPoint | null | undefined): point is AddressPoint =>
  !!Number(point?.lat) && !!Number(point?.long);

const toNumber = (value: Coordinate | undefined) => Number(value) || 0;

const isSamePoint = (one: GeoPoint | null | undefined, other: GeoPoint | null | undefined, decimals = 15) =>
  (['lat', 'long'] as const).every(
    (side) => toNumber(one?.[side]).toFixed(decimals) === toNumber(other?.[side]).toFixed(decimals),
  );

export const needsBuilding = ({ useLegacyApi, streetOnly }: AddressSelectorParams) =>
  !useLegacyApi && streetOnly === MapMode.StreetOnly;

/** In degrees: a map that is wider shows far more than a town, so that its pin stands at no house. */
const WIDEST_TOWN = 0.5;

/** Whether the pin stands at another place than `point`, so that its address has to be looked up. */
export const isNewPlace = (
  { latitude, longitude, longitudeDelta = 0 }: MapPoint & Partial<MapRegion>,
  point: GeoPoint,
) => longitudeDelta <= WIDEST_TOWN && !isSamePoint({ lat: latitude, long: longitude }, point, 4);

export type ChosenAddress = {
  street: string;
  building: string;
  point: AddressPoint;
  isFromMap: boolean;
  isBuildingPicked: boolean;
};

/** The arguments for `selectValue` on "save"; undefined if nothing has changed. */
export function getSavedAddress(
  { street, building, point, isFromMap, isBuildingPicked }: ChosenAddress,
  params: AddressSelectorParams,
  buildings: AddressSuggestion[] = [],
): Parameters<AddressSelectorParams['selectValue']> | undefined {
  const { useLegacyApi, street: oldStreet = '', building: oldBuilding = '', geo } = params;
  const hasBuildingField = needsBuilding(params);
  const hasPosition = !!Number(point.lat);

  if (useLegacyApi) return [street, point, building];

  const isBuildingTyped = !!building && !isFromMap && !isBuildingPicked && building !== oldBuilding;
  if (isBuildingTyped && hasPosition && !buildings.some(({ description }) => description === building))
    return [street, noPoint, building];

  if (street || building) {
    const isMoved = hasPosition && !isSamePoint(point, geo);
    const isRenamed = street !== oldStreet || (hasBuildingField && building !== oldBuilding);
    // The same address may have been chosen again to correct its point on the map.
    const isChanged = isRenamed || (isMoved && (isFromMap || isBuildingPicked));
    const isExact = !hasBuildingField || isBuildingPicked || !!building || isFromMap;
    if (!isChanged) return undefined;
    // Without an exact position, the address itself is still saved.
    return [street, isExact && (isMoved || isFromMap) ? point : noPoint, building];
  }

  return oldStreet || oldBuilding ? ['', point, ''] : undefined;
}
