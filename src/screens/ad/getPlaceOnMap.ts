import type { ItemViewData, Point } from '@/api/endpoints/ItemViewData';

const middle = ([[south, west], [north, east]]: [Point, Point]): Point => [
  (Number(south) + Number(north)) / 2,
  (Number(west) + Number(east)) / 2,
];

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
      coordinates: coordinates ?? ([Number(latitude), Number(longitude)] satisfies Point),
      address,
      latitude,
      longitude: longitude || null,
      circleRadius: radius || null,
    };
  }
  return viewport && { navigationBarTitle: location, coordinates: coordinates ?? middle(viewport), viewport };
}
