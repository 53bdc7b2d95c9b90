import { useRoute } from '@react-navigation/native';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Platform, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import type { MapPoint, MapRegion } from '@/common/MapRegion';
import MapPin from '@/img/map_pin.svg';
import { MapView, Marker } from '@/platform/map';
import type { MapHandle, MapViewProps } from '@/platform/mapProps';
import { getPosition } from '@/platform/position';
import { pressedState } from '@/platform/pressedState';
import { MinusIcon } from '@/ui/icons/MinusIcon';
import { PlusIcon } from '@/ui/icons/PlusIcon';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { LocationIcon } from './LocationIcon';
import {
  type Coordinate,
  type GeoPoint,
  getMarkerRegion,
  getStartRegion,
  getStreetRegion,
  getZoomedRegion,
  isDragged,
  isElsewhere,
  readPoint,
} from './mapRegions';
import { useMapReady } from './useMapReady';

/** In degrees: if the map has moved further than this, the location button is no longer marked. */
const SAME_PLACE = 0.0005;

/** Other properties go to the map itself, and override the settings made here. */
export type MapViewComponentProps = Omit<MapViewProps, 'ref'> & {
  ref?: Ref<MapHandle>;
  markerName?: string;
  markerCoordinate?: { latitude: Coordinate; longitude: Coordinate };
  /**
   * Called after each move; on Android only if the user moved or zoomed the map. Also called with the device's
   * position, which has no deltas. `isMoved` is false if the map was only zoomed or resized.
   */
  onRegionChange?: (region: MapPoint & Partial<MapRegion>, isMoved: boolean) => void;
  /** A pin that stays in the middle while the map moves below it. */
  enableMarker?: boolean;
  /** Shows that the pin doesn't mark a place yet. */
  isPinPale?: boolean;
  zoomContainerStyle?: StyleProp<ViewStyle>;
  disableInteractions?: boolean;
  children?: ReactNode;
};

/** The app's map. It opens at `initialRegion`, otherwise at the marker, or at `geo` from the route's parameters. */
export function MapViewComponent({
  ref,
  markerName,
  markerCoordinate,
  onRegionChange,
  enableMarker,
  isPinPale = false,
  zoomContainerStyle,
  disableInteractions = false,
  initialRegion,
  children,
  ...props
}: MapViewComponentProps) {
  const { t } = useTranslation();
  const { colors, dark } = useAppTheme();
  const { geo, isMyLocationEnabled } = (useRoute().params ?? {}) as { geo?: GeoPoint; isMyLocationEnabled?: boolean };
  const map = useRef<MapHandle>(null);
  const markerRegion = markerName && markerCoordinate ? getMarkerRegion(markerCoordinate) : undefined;
  const [startRegion] = useState(initialRegion ?? markerRegion ?? getStartRegion(geo));
  const shownRegion = useRef(startRegion);
  /** Android only tells whether a finger moved the map, so presses on the zoom buttons are noted here. */
  const isZoomedByButton = useRef(false);
  const [isReady, onMapReady] = useMapReady();
  const [isFollowing, setIsFollowing] = useState(false);

  const moveTo = (region: MapRegion, duration?: number) => {
    shownRegion.current = region;
    map.current?.animateToRegion(region, duration);
  };

  useImperativeHandle(
    ref,
    () => ({
      animateToRegion: (region, duration) => {
        isZoomedByButton.current = false;
        moveTo(region, duration);
      },
    }),
    [],
  );

  const centreOnMarker = useEffectEvent(() => {
    if (markerRegion) moveTo(markerRegion, 100);
  });

  useEffect(() => {
    if (isReady) centreOnMarker();
  }, [isReady]);

  const regionChanged: MapViewProps['onRegionChangeComplete'] = (region, details) => {
    const { latitude, longitude } = shownRegion.current;
    const isMoved = isDragged(shownRegion.current, region);
    // Apple's maps ignore this property, and would zoom away from the place under the pin.
    const keepsCentre = Platform.OS === 'ios' && props.scrollDuringRotateOrZoomEnabled === false;
    if (keepsCentre && !isMoved && isElsewhere(shownRegion.current, region))
      return moveTo({ ...region, latitude, longitude }, 100);
    shownRegion.current = region;
    if (Platform.OS !== 'android' || details?.isGesture || isZoomedByButton.current) onRegionChange?.(region, isMoved);
    if (Math.hypot(region.latitude - latitude, region.longitude - longitude) > SAME_PLACE) setIsFollowing(false);
  };

  const handleZoom = (by: 1 | -1) => {
    setIsFollowing(false);
    const region = getZoomedRegion(shownRegion.current, by);
    if (!region) return;
    isZoomedByButton.current = true;
    moveTo(region, 100);
  };

  const handleMyLocation = () =>
    getPosition().then(
      (position) => {
        if (!map.current) return;
        setIsFollowing(true);
        onRegionChange?.(position, true);
        moveTo(getStreetRegion(position), 500);
      },
      (error) => console.warn('Error fetching location', error),
    );

  const buttonColor = { backgroundColor: colors.bgPrimary };

  return (
    <View style={styles.fill} onTouchMove={Keyboard.dismiss}>
      <MapView
        ref={map}
        initialRegion={startRegion}
        onMapReady={onMapReady}
        onRegionChangeComplete={regionChanged}
        scrollEnabled={!disableInteractions}
        rotateEnabled={!disableInteractions}
        pitchEnabled={!disableInteractions}
        userInterfaceStyle={dark ? 'dark' : 'light'}
        style={styles.fill}
        {...props}
      >
        {!!markerName && markerCoordinate && (
          <Marker title={markerName} coordinate={readPoint(markerCoordinate.latitude, markerCoordinate.longitude)} />
        )}
        {children}
      </MapView>
      {enableMarker && isReady && (
        <View style={[styles.pin, isPinPale && styles.pale]}>
          <MapPin width={30} height={40} />
        </View>
      )}
      <View style={styles.controls}>
        {isMyLocationEnabled && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('location')}
            {...pressedState(isFollowing)}
            activeOpacity={0.5}
            onPress={handleMyLocation}
            style={[styles.button, styles.myLocation, buttonColor]}
          >
            <LocationIcon stroke={isFollowing ? colors.controlBrand100 : colors.borderFocused} />
          </TouchableOpacity>
        )}
        <View style={[styles.zoom, zoomContainerStyle]}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="+"
            activeOpacity={0.5}
            onPress={() => handleZoom(1)}
            style={[styles.button, styles.plus, buttonColor]}
          >
            <PlusIcon stroke={colors.borderFocused} />
          </TouchableOpacity>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="−"
            activeOpacity={0.5}
            onPress={() => handleZoom(-1)}
            style={[styles.button, styles.minus, buttonColor]}
          >
            <MinusIcon stroke={colors.borderFocused} />
          </TouchableOpacity>
        </View>
      </View>
    </View>
  );
}

const shadow = { boxShadow: '0 2px 10px rgba(0, 0, 0, 0.08)' };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  /** Its tip is at the map's centre. */
  pin: { position: 'absolute', left: '50%', top: '50%', marginLeft: -15, marginTop: -40, pointerEvents: 'none' },
  pale: { opacity: 0.4 },
  controls: { position: 'absolute', right: 10, bottom: 10, pointerEvents: 'box-none' },
  button: { width: 50, height: 48, alignItems: 'center', justifyContent: 'center' },
  myLocation: { borderRadius: 10, marginBottom: 16, ...shadow },
  zoom: { borderRadius: 10, ...shadow },
  plus: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  minus: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
});
