/*
 * Opens a map on a wide region, then moves in on the place from the route's parameters after a
 * delay. `getOpeningRegion` gives the first view and `getShownPlace` the target, which may be
 * missing; then the map stays where it opened. Once the map is ready, an area is drawn as a
 * rectangle, and otherwise the place gets a circle or a pin.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import MapPin from '@/img/map_pin.svg';
import { Circle, Marker, Polygon } from '@/platform/map';
import type { MapHandle } from '@/platform/mapProps';
import { useRouteParams } from '@/routing/useRouteParams';
import { getCorners, getOpeningRegion, getShownPlace } from './getShownPlace';
import { MapViewComponent } from './MapViewComponent';
import { useMapReady } from './useMapReady';

/** In ms: the map first shows the surroundings, then zooms in. */
const LOOK_AROUND_TIME = 1000;
const PLACE_SPAN = 0.02;
/**
 * Both spans are in degrees and smaller than the opening region's 0.2, so the move zooms in.
 */
const AREA_SPAN = 0.1;

/** One place on a map: an exact address, about where it is, or a whole area. */
export default function MapViewScreen() {
  const params = useRouteParams<'MapViewScreen'>();
  const { viewport, circleRadius, address, latitude, navigationBarTitle } = params;
  const map = useRef<MapHandle>(null);
  // Kept in state, so the region is worked out once and later renders don't change it.
  const [openingRegion] = useState(() => getOpeningRegion(params));
  const [isReady, onMapReady] = useMapReady();
  const place = getShownPlace(params);

  // As an effect event it reads the latest `place`, though the effect below depends on `isReady`
  // alone.
  const moveIn = useEffectEvent(() => {
    // A latitude of 0, '' or undefined counts as none, so a viewport then gets the wider span.
    const span = viewport && !Number(latitude) ? AREA_SPAN : PLACE_SPAN;
    if (place) map.current?.animateToRegion({ ...place, latitudeDelta: span, longitudeDelta: span });
  });

  // Runs again once the map is ready, as phones may ignore a move before that.
  useEffect(() => {
    const timer = setTimeout(() => moveIn(), LOOK_AROUND_TIME);
    // Drops a move that is still waiting when `isReady` changes or the screen closes.
    return () => clearTimeout(timer);
  }, [isReady]);

  // The radius comes in kilometres and the circle takes metres: 1.5 becomes 1500. A radius of null
  // or 0 gives the pin.
  const mark =
    place &&
    (circleRadius ? (
      <Circle
        center={place}
        radius={circleRadius * 1000}
        strokeColor="#0c72ea"
        strokeWidth={0.3}
        fillColor="rgba(12, 114, 234, 0.1)"
      />
    ) : (
      <Marker coordinate={place} title={address} {...pinTip}>
        <MapPin width={33} height={45} />
      </Marker>
    ));

  // This `onMapReady` replaces the one that `MapViewComponent` sets itself, so readiness is
  // tracked here.
  return (
    <NavBarBaseView title={navigationBarTitle} showNavbarHeader={false} alwaysShowTitle>
      <MapViewComponent
        ref={map}
        initialRegion={openingRegion}
        rotateEnabled={false}
        moveOnMarkerPress={false}
        onMapReady={onMapReady}
        zoomContainerStyle={styles.zoom}
      >
        {isReady &&
          (viewport ? (
            <Polygon
              coordinates={getCorners(viewport)}
              strokeColor="#99c"
              strokeWidth={1}
              fillColor="rgba(0, 0, 127, 0.02)"
            />
          ) : (
            mark
          ))}
      </MapViewComponent>
    </NavBarBaseView>
  );
}

/** The pin's tip is on the place. */
const pinTip = { anchor: { x: 0.5, y: 1 }, centerOffset: { x: 0, y: -22.5 } };

const styles = StyleSheet.create({ zoom: { marginBottom: 60 } });
