import type { ReactNode, Ref } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import type { MapPoint, MapRegion } from '@/common/MapRegion';

export type MapHandle = { animateToRegion: (region: MapRegion, duration?: number) => void };

/** What the app uses of a map, on phones and in browsers. The names are those of `react-native-maps`. */
export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** Where the map opens. From then on it is moved by hand or by `animateToRegion`. */
  initialRegion?: MapRegion;
  onMapReady?: () => void;
  /** `isGesture` tells on Android whether a finger moved the map; elsewhere it is absent. */
  onRegionChangeComplete?: (region: MapRegion, details?: { isGesture?: boolean }) => void;
  /** Called for a press on the map, but not on a marker. */
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  scrollEnabled?: boolean;
  rotateEnabled?: boolean;
  pitchEnabled?: boolean;
  /** False keeps the middle of the map where it is while people zoom. Apple's maps ignore it. */
  scrollDuringRotateOrZoomEnabled?: boolean;
  /** Android moves the map to a pressed marker unless this is false. */
  moveOnMarkerPress?: boolean;
  userInterfaceStyle?: 'light' | 'dark';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type Offset = { x: number; y: number };

export type MarkerProps = {
  coordinate: MapPoint;
  /** Shown over the marker when it is pressed. */
  title?: string;
  onPress?: () => void;
  /** The point of the drawing that lies on the coordinate, from 0 to 1 each way; by default the bottom centre. */
  anchor?: Offset;
  /** The same for iOS: how far the drawing's middle is from the coordinate, in points. */
  centerOffset?: Offset;
  /** Drawn in place of the standard marker, once: later changes aren't followed. */
  children?: ReactNode;
};

type Shape = { strokeColor?: string; strokeWidth?: number; fillColor?: string };

export type CircleProps = Shape & { center: MapPoint; /** In metres. */ radius: number };

export type PolygonProps = Shape & { coordinates: MapPoint[] };
