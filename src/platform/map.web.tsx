/*
 * Draws the map in browsers with Leaflet, behind the same properties as on phones. `MapView` loads
 * the kit when it mounts and creates the map once its box has a size. Only then does it render its
 * children, which find the kit and the map in `MapContext`. Markers and shapes put themselves on
 * the map through `useLayer` and leave it when they unmount. The place the app last asked for is
 * kept in `sentTo`, which both the opening view and the reported regions use.
 */
import type * as Leaflet from 'leaflet';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';
import type { MapPoint, MapRegion } from '@/common/MapRegion';
import { settings } from '@/settings';
import type { CircleProps, MapViewProps, MarkerProps, PolygonProps } from './mapProps';

type Kit = typeof Leaflet;

/** The map for the markers and shapes inside it, with the kit (Leaflet) that creates them. */
const MapContext = createContext<{ kit: Kit; map: Leaflet.Map } | null>(null);

/**
 * Imported on demand, so that Leaflet and its stylesheet load only when a map mounts.
 */
const loadKit = () => import('./leafletKit');

/** In pixels: the height of the app's pin, and of the dot for markers without children. Callouts open above them. */
const PIN_HEIGHT = 45;
const DOT_SIZE = 18;

/** Makes the light map tiles dark. */
const NIGHT = 'invert(0.85) hue-rotate(180deg) saturate(0.5)';
const WHOLE_WORLD: MapRegion = { latitude: 0, longitude: 0, latitudeDelta: 120, longitudeDelta: 300 };

const toLatLng = ({ latitude, longitude }: MapPoint): [number, number] => [latitude, longitude];

/** Leaflet rounds the centre to pixels. While the map is still where the app sent it, this returns that exact place. */
const readRegion = (map: Leaflet.Map, sentTo: MapPoint): MapRegion => {
  const centre = map.getCenter();
  const bounds = map.getBounds();
  // Compared in pixels at the current zoom: a centre 1.4 pixels off still counts as the place
  // asked for, while one 2 or more pixels off is reported as it is.
  const isThere = map.project(centre).distanceTo(map.project(toLatLng(sentTo))) < 2;
  return {
    latitude: isThere ? sentTo.latitude : centre.lat,
    longitude: isThere ? sentTo.longitude : centre.lng,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
};

/** The nearest zoom at which all of the region is in sight. */
const getZoom = (map: Leaflet.Map, { latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  map.getBoundsZoom([
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  ]);

export function MapView({
  ref,
  initialRegion = WHOLE_WORLD,
  onMapReady,
  onRegionChangeComplete,
  onPress,
  onLayout,
  scrollEnabled = true,
  scrollDuringRotateOrZoomEnabled = true,
  userInterfaceStyle,
  style,
  children,
}: MapViewProps) {
  const box = useRef<HTMLDivElement>(null);
  // A ref, since a new target must not cause a render; `reportRegion` reads it when a move ends.
  const sentTo = useRef(initialRegion);
  // Null until the map exists. Setting it mounts the children and reruns the effects below that
  // wait for a map.
  const [drawn, setDrawn] = useState<{ kit: Kit; map: Leaflet.Map } | null>(null);

  const reportRegion = useEffectEvent((map: Leaflet.Map) => onRegionChangeComplete?.(readRegion(map, sentTo.current)));
  const press = useEffectEvent(() => onPress?.());
  // As an effect event, this sees the latest properties although the effect that calls it runs
  // only on mounting.
  const start = useEffectEvent((kit: Kit, element: HTMLElement) => {
    // With `zoomSnap` at 0 the zoom may be a fraction, so a region fills the box instead of
    // dropping to the next whole level.
    const map = kit.map(element, {
      zoomControl: false,
      attributionControl: false,
      zoomSnap: 0,
      minZoom: 1,
      maxZoom: 20,
    });
    // Comes before the `moveend` listener is added, so opening the map isn't reported as a change
    // of region.
    map.setView(toLatLng(sentTo.current), getZoom(map, sentTo.current));
    kit
      .tileLayer(settings.mapTilesUrl, { maxNativeZoom: 19, maxZoom: 20 })
      // Between two zoom levels tiles would show hairlines at their edges.
      .on('tileloadstart', ({ tile }) => Object.assign(tile.style, overlappingTile))
      .addTo(map);
    map.on('moveend', () => reportRegion(map));
    map.on('click', () => press());
    setDrawn({ kit, map });
    onMapReady?.();
    return map;
  });

  useEffect(() => {
    const element = box.current;
    if (!element) return;
    let map: Leaflet.Map | undefined;
    let kit: Kit | undefined;

    // A map can only be drawn into a box that has a size.
    const fit = () => {
      // The size and the kit can arrive in either order, so both call `fit`, and the first call
      // that finds both creates the map. Later calls only tell Leaflet about the new size.
      if (map) map.invalidateSize();
      else if (kit && element.clientWidth && element.clientHeight) map = start(kit, element);
    };
    const observer = new ResizeObserver(fit);
    observer.observe(element);
    loadKit().then(
      (loaded) => {
        kit = loaded;
        fit();
      },
      () => console.warn('The map could not be loaded'),
    );

    return () => {
      kit = undefined;
      observer.disconnect();
      if (!map) return;
      // Zooms and flicks still running would call these methods on the removed map and throw.
      const stay = () => map;
      // The replaced methods return the map, as Leaflet's own do, so chained calls still work.
      // With `_animatingZoom` false, the end of a zoom's transition is ignored.
      Object.assign(map, { _animatingZoom: false, setZoom: stay, setZoomAround: stay, panBy: stay });
      map.remove();
    };
  }, []);

  useEffect(() => {
    if (!drawn) return;
    const { dragging, touchZoom, scrollWheelZoom, doubleClickZoom, options } = drawn.map;
    if (scrollEnabled) dragging.enable();
    else dragging.disable();
    // Without dragging, zooming must not move the centre either.
    const around = (scrollEnabled && scrollDuringRotateOrZoomEnabled) || 'center';
    // Leaflet reads these options during each gesture, so changing them on the live map is enough.
    // With both properties true, `around` is true and zooming follows the pointer or fingers; if
    // either is false, it is `center`.
    Object.assign(options, { touchZoom: around, scrollWheelZoom: around, doubleClickZoom: around });
    // Enabling a handler that is already on does nothing, so this can run again after each change.
    [touchZoom, scrollWheelZoom, doubleClickZoom].forEach((handler) => handler.enable());
  }, [drawn, scrollEnabled, scrollDuringRotateOrZoomEnabled]);

  useEffect(() => {
    const tiles = drawn?.map.getPane('tilePane');
    // Only the pane with the tiles is filtered, so markers and shapes keep their colours.
    if (tiles) tiles.style.filter = userInterfaceStyle === 'dark' ? NIGHT : '';
  }, [drawn, userInterfaceStyle]);

  useImperativeHandle(
    ref,
    () => ({
      animateToRegion: (region, duration = 500) => {
        // Noted before the flight, since the report at its end compares with it. Before the map
        // exists, this alone makes `start` open it at the new region.
        sentTo.current = region;
        // Leaflet counts in seconds, so the default of 500 becomes 0.5.
        if (drawn)
          drawn.map.flyTo(toLatLng(region), getZoom(drawn.map, region), { animate: true, duration: duration / 1000 });
      },
    }),
    [drawn],
  );

  return (
    <View onLayout={onLayout} style={[styles.map, style]}>
      <div ref={box} style={fill} />
      {drawn && <MapContext value={drawn}>{children}</MapContext>}
    </View>
  );
}

/** Keeps a layer on the map while its component is mounted. `make` runs once. */
function useLayer<Layer extends Leaflet.Layer>(make: (kit: Kit) => Layer) {
  const drawn = useContext(MapContext);
  // Outside a `MapView` there is no context, so the layer is null and nothing is drawn.
  const [layer] = useState(() => drawn && make(drawn.kit));

  useEffect(() => {
    if (drawn) layer?.addTo(drawn.map);
    return () => {
      layer?.remove();
    };
  }, [drawn, layer]);

  return layer;
}

export function Marker({
  coordinate: { latitude, longitude },
  title,
  onPress,
  children,
  anchor = { x: 0.5, y: children ? 1 : 0.5 },
}: MarkerProps) {
  // Leaflet moves this element about the map while React draws into it through the portal below.
  // It has to stay the same one for as long as the marker lives.
  const [element] = useState(() => document.createElement('div'));
  // The icon measures 0 by 0, so it lies exactly on the coordinate and `standOn` shifts the
  // drawing. A callout opens 45 pixels above the coordinate over children, and 9, half the dot,
  // over a dot.
  const layer = useLayer((kit) =>
    kit.marker([latitude, longitude], {
      icon: kit.divIcon({
        html: element,
        className: '',
        iconSize: [0, 0],
        popupAnchor: [0, children ? -PIN_HEIGHT : -DOT_SIZE / 2],
      }),
    }),
  );
  const press = useEffectEvent(() => onPress?.());

  useEffect(() => {
    // The layer is made with the first coordinate only; this moves it to later ones.
    layer?.setLatLng([latitude, longitude]);
  }, [layer, latitude, longitude]);

  useEffect(() => {
    layer?.on('click', () => press());
    return () => {
      layer?.off('click');
    };
  }, [layer]);

  useEffect(() => {
    if (!title) return;
    // An element, since Leaflet would read a text as HTML.
    const callout = Object.assign(document.createElement('div'), { textContent: title });
    callout.style.font = '14px/20px Kelvo-Medium';
    // Leaflet opens a bound callout on a press by itself. With `autoPan` it could also move the
    // map to make the callout fit, and that would be reported as a new region.
    layer?.bindPopup(callout, { closeButton: false, autoPan: false, maxWidth: 240 });
    return () => {
      layer?.unbindPopup();
    };
  }, [layer, title]);

  return createPortal(<div style={standOn(anchor)}>{children ?? <View style={styles.dot} />}</div>, element);
}

/**
 * Shifts the drawing by a share of its own size: an anchor of 0.5 and 1 gives `translate(-50%,
 * -100%)`, which puts the bottom centre on the coordinate.
 */
const standOn = ({ x, y }: { x: number; y: number }) => ({
  position: 'absolute' as const,
  transform: `translate(${-100 * x}%, ${-100 * y}%)`,
});

/**
 * Full opacity leaves transparency to the colour itself, where Leaflet would otherwise fill at
 * 0.2. As shapes aren't interactive, presses on them reach the map.
 */
const shapeOptions = ({ strokeColor, strokeWidth, fillColor }: Omit<CircleProps, 'center' | 'radius'>) => ({
  color: strokeColor,
  weight: strokeWidth,
  fillColor,
  fillOpacity: 1,
  interactive: false,
});

export function Circle({ center, radius, ...shape }: CircleProps): ReactNode {
  useLayer((kit) => kit.circle(toLatLng(center), { radius, ...shapeOptions(shape) }));
  // Leaflet draws the shape, so React has nothing to render.
  return null;
}

export function Polygon({ coordinates, ...shape }: PolygonProps): ReactNode {
  useLayer((kit) => kit.polygon(coordinates.map(toLatLng), shapeOptions(shape)));
  return null;
}

/**
 * Leaflet's tiles measure 256 pixels, so each reaches one pixel over the next. Its stylesheet may
 * add up the colours where tiles overlap; `normal` prevents bright seams.
 */
const overlappingTile = { width: '257px', height: '257px', mixBlendMode: 'normal' };

const fill = { width: '100%', height: '100%' };

/**
 * The `zIndex` of 0 gives the map its own stacking context, which keeps the high indexes of
 * Leaflet's panes from covering what lies over the map.
 */
const styles = StyleSheet.create({
  map: { overflow: 'hidden', zIndex: 0 },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderWidth: 3,
    borderRadius: DOT_SIZE / 2,
    borderColor: '#FFF',
    backgroundColor: '#0078F9',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
