import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { MapPoint } from '@/common/MapRegion';
import { withinTime } from '@/common/withinTime';

const LIMIT = 10_000;

/** Where the device is, to a street or so. Asks for leave first; rejects without it, and when no position is found. */
export async function getPosition(): Promise<MapPoint> {
  await requestForegroundPermissionsAsync().catch(() => {});
  const { coords } =
    (await getLastKnownPositionAsync({ maxAge: LIMIT })) ??
    (await withinTime(getCurrentPositionAsync({ accuracy: Accuracy.Balanced }), LIMIT));
  return { latitude: coords.latitude, longitude: coords.longitude };
}
