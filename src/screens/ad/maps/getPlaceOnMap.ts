import type { ItemViewData } from '@/api/endpoints/ItemViewData';

/** What the map shows of an ad's place: its address, else the area of the town. Nothing where neither is known. */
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
