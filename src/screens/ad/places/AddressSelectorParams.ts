import type { Id } from '@/api/replies';
import type { MapMode } from '@/common/enums';
import type { Coordinate, GeoPoint } from '../maps/mapRegions';

/** Both are '' when the address has no known position. */
export type AddressPoint = { long: Coordinate; lat: Coordinate };

export type AddressSelectorParams = {
  selectValue: (street: string, point: AddressPoint, building: string) => void;
  /** With the old API, the address is a single string, and the map can't be moved. */
  useLegacyApi?: boolean;
  street?: string;
  building?: string;
  geo?: GeoPoint | null;
  /** The chosen region or city, to search in. */
  locationId?: Id;
  /** `StreetOnly` asks for the house number in a field of its own. */
  streetOnly?: MapMode;
  /** `geo` is only the middle of the chosen region or city. */
  isRegionCords?: boolean;
  /** The street that was found for the point on the map earlier. */
  addressMapValue?: string;
  isMyLocationEnabled?: boolean;
};
