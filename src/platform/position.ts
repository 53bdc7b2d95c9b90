import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { MapPoint } from '@/common/MapRegion';

const LIMIT = 10_000;

/** Where the device is, to a street or so. Asks for leave first; rejects without it, and when no position is found. */
export async function getPosition(): Promise<MapPoint> {
  await requestForegroundPermissionsAsync().catch(() => {});
  const { coords } = (await getLastKnownPositionAsync({ maxAge: LIMIT })) ?? (await findPosition());
  return { latitude: coords.latitude, longitude: coords.longitude };
}

function findPosition() {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No position in time')), LIMIT);
  });
  return Promise.race([getCurrentPositionAsync({ accuracy: Accuracy.Balanced }), tooLate]).finally(() =>
    clearTimeout(timer),
  );
}
