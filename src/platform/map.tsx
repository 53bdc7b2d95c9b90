/*
 * Draws the map and its markers with `react-native-maps`, and reduces their press events to
 * handlers without arguments.
 */
import type { Ref } from 'react';
import KitMapView, { Marker as KitMarker } from 'react-native-maps';
import type { MapViewProps, MarkerProps } from './mapProps';

export { Circle, Polygon } from 'react-native-maps';

export const MapView = ({ ref, onPress, ...props }: MapViewProps) => (
  <KitMapView
    {...props}
    ref={ref as Ref<KitMapView>}
    renderToHardwareTextureAndroid
    // Pressed markers report here too.
    onPress={onPress && (({ nativeEvent }) => nativeEvent.action !== 'marker-press' && onPress())}
  />
);

/**
 * With `tracksViewChanges` off, the marker isn't redrawn again and again, at the price that its
 * children stay as first drawn.
 */
export const Marker = ({ onPress, ...props }: MarkerProps) => (
  <KitMarker {...props} stopPropagation tracksViewChanges={false} onPress={onPress && (() => onPress())} />
);
