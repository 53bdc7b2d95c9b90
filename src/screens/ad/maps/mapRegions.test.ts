/*
 * Checks the conversion between zoom levels and degrees, and the decisions built on it: zoom
 * steps, start regions and telling a drag from a zoom or resize. Regions are built with
 * `getLatLongDelta`, so a test can name a zoom level instead of raw deltas.
 */
import { getLatLongDelta, getStartRegion, getZoomedRegion, getZoomLevelFromDelta, isDragged } from './mapRegions';

const HOME = 40.1546053;
const at = (zoom: number) => ({ latitude: HOME, longitude: 45, ...getLatLongDelta(zoom, HOME) });

test.each([
  { zoom: 7, longitudeDelta: 2.8125, latitudeDelta: 2.14961 },
  { zoom: 13.5, longitudeDelta: 0.031074, latitudeDelta: 0.02375 },
  { zoom: 17, longitudeDelta: 0.0027466, latitudeDelta: 0.0020992 },
])('zoom $zoom converts to degrees and back', ({ zoom, longitudeDelta, latitudeDelta }) => {
  const deltas = getLatLongDelta(zoom, HOME);
  expect(deltas.longitudeDelta).toBeCloseTo(longitudeDelta, 5);
  expect(deltas.latitudeDelta).toBeCloseTo(latitudeDelta, 5);
  expect(getZoomLevelFromDelta(deltas.longitudeDelta)).toBeCloseTo(zoom, 9);
});

// From 16.5 the target 17.5 is cut to 17, still a step of 0.5. From 16.999 only 0.001 is left,
// less than the tolerance of 0.01, so there is no step. At 18.3, already past the maximum, a step
// out lands on 17.
test.each([
  { from: 12.4, by: 1, to: 13.4 },
  { from: 16.5, by: 1, to: 17 },
  { from: 17, by: 1, to: undefined },
  { from: 16.999, by: 1, to: undefined },
  { from: 18.3, by: 1, to: undefined },
  { from: 18.3, by: -1, to: 17 },
  { from: 1, by: -1, to: undefined },
] as const)('a step of $by from $from leads to $to', ({ from, by, to }) => {
  const region = getZoomedRegion(at(from), by);
  expect(region && Number(getZoomLevelFromDelta(region.longitudeDelta).toFixed(6))).toBe(to);
});

// The deltas are expected for the default latitude `HOME`, even when the point is at 40.2.
test("a map opens at its screen's point; without one, or with zeros, it shows the country", () => {
  expect(getStartRegion({ lat: '40.2', long: 44.5 })).toEqual({
    latitude: 40.2,
    longitude: 44.5,
    ...getLatLongDelta(16, HOME),
  });
  const country = { latitude: HOME, longitude: 45.3228951, ...getLatLongDelta(7, HOME) };
  expect(getStartRegion({ lat: 0, long: 0 })).toEqual(country);
  expect(getStartRegion()).toEqual(country);
});

const opened = at(16);
/**
 * Only the latitude delta doubles, so the ratios are 0.5 and 1. The larger one, 1, means that the
 * zoom is unchanged.
 */
const tall = { ...opened, latitudeDelta: opened.latitudeDelta * 2 };

// At zoom 16 the longitude delta is about 0.0055, and a hundredth of it, 0.000055, is the least
// move that counts: 0.001 passes, 0.00001 doesn't.
test.each([
  { change: 'dragged', region: { ...tall, longitude: 45.001 }, isMoved: true },
  { change: 'resized by a keyboard that closes', region: tall, isMoved: false },
  { change: 'moved by a pixel', region: { ...tall, longitude: 45.00001 }, isMoved: false },
  { change: 'zoomed around two fingers', region: { ...at(15), longitude: 45.001 }, isMoved: false },
])('a map that was $change', ({ region, isMoved }) => expect(isDragged(opened, region)).toBe(isMoved));
