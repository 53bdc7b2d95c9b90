import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { MapPoint } from '@/common/MapRegion';
import { withinTime } from '@/common/withinTime';

const LIMIT = 10_000;

/** The device's position, exact to a street or so. Asks for permission; rejects without it, or if none is found. */
export async function getPosition(): Promise<MapPoint> {
  await requestForegroundPermissionsAsync().catch(() => {});
  const { coords } =
    (await getLastKnownPositionAsync({ maxAge: LIMIT })) ??
    (await withinTime(getCurrentPositionAsync({ accuracy: Accuracy.Balanced }), LIMIT));
  return { latitude: coords.latitude, longitude: coords.longitude };
}
