import type { MapPoint } from '@/common/MapRegion';

const options = { enableHighAccuracy: false, timeout: 10_000, maximumAge: 10_000 };

/** The device's position, exact to a street or so. The browser asks for permission. */
export const getPosition = () =>
  new Promise<MapPoint>((resolve, reject) => {
    if (!navigator.geolocation) return reject(new Error('No positions in this browser'));
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      reject,
      options,
    );
  });
