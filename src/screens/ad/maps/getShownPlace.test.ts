/*
 * Checks the two stages of a map's view, where it opens and where it then moves, and the outline
 * of an area. A case without `shown` expects no target at all, while an opening region is expected
 * every time.
 */
import { getCorners, getOpeningRegion, getShownPlace, type MapParams } from './getShownPlace';

const viewport: MapParams['viewport'] = [
  ['40.1', '44.4'],
  [40.3, 44.6],
];
/**
 * Six decimals hide floating-point noise from averaging corners, and cut the default 40.1546053 to
 * 40.154605. An undefined place stays undefined.
 */
const rounded = (place?: { latitude: number; longitude: number }) =>
  place && [place.latitude, place.longitude].map((degrees) => Number(degrees.toFixed(6)));

// The limits are exclusive: 29.9 is below 30, and 60 itself is already out.
test.each<{ name: string; params: MapParams; shown?: number[]; opening: number[] }>([
  {
    name: 'an address',
    params: { coordinates: ['40', '44'], latitude: '40.18', longitude: 44.51 },
    shown: [40.18, 44.51],
    opening: [40, 44],
  },
  {
    name: 'an address without `coordinates`',
    params: { latitude: 40.18, longitude: 44.51 },
    shown: [40.18, 44.51],
    opening: [40.18, 44.51],
  },
  { name: 'an area', params: { viewport }, shown: [40.2, 44.5], opening: [40.2, 44.5] },
  { name: 'too far west', params: { coordinates: [40, 44], latitude: 40, longitude: 29.9 }, opening: [40, 44] },
  { name: 'too far north', params: { coordinates: [40, 44], latitude: 60, longitude: 44 }, opening: [40, 44] },
  { name: 'nothing at all', params: {}, opening: [40.154605, 45.322895] },
])('where the map goes for $name', ({ params, shown, opening }) => {
  expect(rounded(getShownPlace(params))).toEqual(shown);
  expect(rounded(getOpeningRegion(params))).toEqual(opening);
});

// The corners go round the edge; swapping two neighbours would make the outline cross itself.
test('an area is outlined from two opposite corners', () => {
  expect(getCorners(viewport).map(rounded)).toEqual([
    [40.1, 44.4],
    [40.3, 44.4],
    [40.3, 44.6],
    [40.1, 44.6],
  ]);
});
