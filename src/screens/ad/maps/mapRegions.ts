import type { MapPoint, MapRegion } from '@/common/MapRegion';

/** Numbers may come as strings; '', 0 and null mean none. */
export type Coordinate = number | string | null;

/** A point as routes and replies carry it. */
export type GeoPoint = { lat?: Coordinate; long?: Coordinate };

const MIDDLE_OF_ARMENIA: MapPoint = { latitude: 40.1546053, longitude: 45.3228951 };
const COUNTRY_ZOOM = 7;
const STREET_ZOOM = 16;
const NEIGHBOURHOOD_ZOOM = 13.5;
const MIN_ZOOM = 1;
const MAX_ZOOM = 17;
/** Maps report a slightly different zoom than was set. */
const SAME_ZOOM = 0.01;

export const getLatLongDelta = (zoom: number, latitude: number) => {
  const longitudeDelta = 360 / 2 ** zoom;
  return { latitudeDelta: longitudeDelta * Math.cos((latitude * Math.PI) / 180), longitudeDelta };
};

export const getZoomLevelFromDelta = (longitudeDelta: number) => Math.log2(360 / Math.max(longitudeDelta, 0.000001));

const getRegion = (point: MapPoint, zoom: number): MapRegion => ({
  ...point,
  ...getLatLongDelta(zoom, point.latitude),
});

export const getStreetRegion = (point: MapPoint) => getRegion(point, STREET_ZOOM);

export const readPoint = (latitude?: Coordinate, longitude?: Coordinate): MapPoint => ({
  latitude: Number(latitude),
  longitude: Number(longitude),
});

export const getMarkerRegion = (coordinate: { latitude: Coordinate; longitude: Coordinate }) =>
  getRegion(readPoint(coordinate.latitude, coordinate.longitude), NEIGHBOURHOOD_ZOOM);

/** Where a map opens for the `geo` of its screen: without a point, it shows the whole country. */
export function getStartRegion({ lat, long }: GeoPoint = {}): MapRegion {
  const hasLatitude = !!Number(lat);
  const hasLongitude = !!Number(long);
  const deltas = (isKnown: boolean) =>
    getLatLongDelta(isKnown ? STREET_ZOOM : COUNTRY_ZOOM, MIDDLE_OF_ARMENIA.latitude);
  return {
    latitude: hasLatitude ? Number(lat) : MIDDLE_OF_ARMENIA.latitude,
    longitude: hasLongitude ? Number(long) : MIDDLE_OF_ARMENIA.longitude,
    latitudeDelta: deltas(hasLatitude).latitudeDelta,
    longitudeDelta: deltas(hasLongitude).longitudeDelta,
  };
}

/** Whether the middle of the map is at another place than before. */
export const isElsewhere = (before: MapPoint, { latitude, longitude, longitudeDelta }: MapRegion) =>
  Math.hypot(latitude - before.latitude, longitude - before.longitude) > longitudeDelta / 100;

/** Whether a map was moved by hand, and not only zoomed or resized, as by a keyboard that closes. */
export function isDragged(before: MapRegion, region: MapRegion) {
  // If `before` is the square region that the app asked for, the map shows more in one direction. Only the other
  // direction tells how far it was zoomed.
  const zoomedBy = Math.max(before.latitudeDelta / region.latitudeDelta, before.longitudeDelta / region.longitudeDelta);
  return Math.abs(zoomedBy - 1) < 0.05 && isElsewhere(before, region);
}

/** One step closer (1) or further (-1); nothing at the ends of the scale. */
export function getZoomedRegion({ latitude, longitude, longitudeDelta }: MapRegion, by: 1 | -1): MapRegion | undefined {
  const zoom = getZoomLevelFromDelta(longitudeDelta);
  const target = Math.min(Math.max(zoom + by, MIN_ZOOM), MAX_ZOOM);
  return (target - zoom) * by > SAME_ZOOM ? getRegion({ latitude, longitude }, target) : undefined;
}
