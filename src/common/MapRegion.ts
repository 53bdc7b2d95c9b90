export type MapPoint = { latitude: number; longitude: number };

/** What a map shows, in degrees: the centre, and how much lies around it. */
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };
