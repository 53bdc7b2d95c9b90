/**
 * Builds a marker's key from its label and its coordinates, rounded to six decimals so that 40.1
 * and "40.10" agree.
 */
type Marker = { latitude: number | string; longitude: number | string; label?: string };

const coordinate = (value: number | string) => Number(value).toFixed(6);

export const getMapMarkerKey = ({ latitude, longitude, label = '' }: Marker) =>
  [coordinate(latitude), coordinate(longitude), label].join('_');
