/*
 * Checks which part of an ad `getPlaceOnMap` chooses for the map: the address, the town's area or
 * nothing. An address wins over a viewport, even when its missing position means that nothing is
 * shown.
 */
import type { Point } from '@/api/endpoints/ItemViewData';
import { getPlaceOnMap } from './getPlaceOnMap';

const location = 'Yerevan, Kentron';
const address = 'Abovyan St. 5';
const coordinates: Point = [40.18, 44.51];
const viewport: [Point, Point] = [
  [40, '44'],
  [41, '45'],
];

test.each([
  [
    'an address that is only roughly known',
    { address, latitude: '40.2', longitude: 44.5, addr_radius: 1.5 },
    { circleRadius: 1.5 },
  ],
  [
    'an exact address',
    { address, latitude: 40.2, longitude: 44.5 },
    { circleRadius: null, navigationBarTitle: address },
  ],
  ['no address without a position', { address, latitude: 0, viewport }, undefined],
  ['a town', { viewport }, { viewport, navigationBarTitle: location }],
  ['nothing without address and area', {}, undefined],
])('the map shows %s', (_, ad, shown) => {
  // Each case adds its own fields to a shared location and coordinates, so `{}` still has those
  // two.
  const place = getPlaceOnMap({ location, coordinates, ...ad });
  if (shown) expect(place).toMatchObject({ coordinates, ...shown });
  else expect(place).toBeUndefined();
});
