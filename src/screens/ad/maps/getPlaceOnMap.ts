import type { ItemViewData } from '@/api/endpoints/ItemViewData';

/** What the map shows for an ad: its address, or without one the town's area. Undefined if that has no position. */
export function getPlaceOnMap({
  location,
  address,
  latitude,
  longitude,
  coordinates,
  viewport,
  addr_radius: radius,
}: Partial<ItemViewData>) {
  if (address) {
    if (!Number(latitude)) return undefined;
    return {
      navigationBarTitle: address,
      coordinates,
      address,
      latitude,
      longitude: longitude || null,
      circleRadius: radius || null,
    };
  }
  return viewport && { navigationBarTitle: location, coordinates, viewport };
}
