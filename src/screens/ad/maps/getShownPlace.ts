import type { MapPoint, MapRegion } from '@/common/MapRegion';
import { type Coordinate, getStartRegion } from './mapRegions';

type Corner = readonly [Coordinate, Coordinate];

export type MapParams = {
  /** Where the map opens. */
  coordinates?: Corner;
  latitude?: Coordinate;
  longitude?: Coordinate;
  /** Two opposite corners of an area. */
  viewport?: readonly [Corner, Corner];
  /** In kilometres, around an address that isn't exact. */
  circleRadius?: number | null;
  address?: string;
};

const toPoint = (latitude?: Coordinate, longitude?: Coordinate): MapPoint | undefined =>
  Number(latitude) && Number(longitude) ? { latitude: Number(latitude), longitude: Number(longitude) } : undefined;

const getMiddle = ([[south, west], [north, east]]: readonly [Corner, Corner]) =>
  toPoint((Number(south) + Number(north)) / 2, (Number(west) + Number(east)) / 2);

/** Whether the point can be in or near Armenia; others are mistakes. */
const isNearby = ({ latitude, longitude }: MapPoint) =>
  [latitude, longitude].every((degrees) => degrees > 30 && degrees < 60);

/** The place that the map moves to: the point itself, or the middle of an area. None when it can't be right. */
export function getShownPlace({ latitude, longitude, viewport }: MapParams) {
  const place = toPoint(latitude, longitude) ?? (viewport && getMiddle(viewport));
  return place && isNearby(place) ? place : undefined;
}

const OPENING_SPAN = 0.2;

/** Where the map opens. Ads may come without coordinates; with no place at all it shows the country. */
export function getOpeningRegion({ coordinates, latitude, longitude, viewport }: MapParams): MapRegion {
  const point = toPoint(...(coordinates ?? [])) ?? toPoint(latitude, longitude) ?? (viewport && getMiddle(viewport));
  return point ? { ...point, latitudeDelta: OPENING_SPAN, longitudeDelta: OPENING_SPAN } : getStartRegion();
}

export const getCorners = ([[south, west], [north, east]]: readonly [Corner, Corner]): MapPoint[] =>
  [
    [south, west],
    [north, west],
    [north, east],
    [south, east],
  ].map(([latitude, longitude]) => ({ latitude: Number(latitude), longitude: Number(longitude) }));
