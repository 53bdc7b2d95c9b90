/*
 * Draws price labels on a map and, over its lower edge, a row of cards for the selected marker.
 * The selection belongs to the parent: a press sends a key up through `onSelect`, and the matching
 * marker comes back as `selected`, whose `data` fills the cards. Labels and the first zoom both
 * wait for the map's layout. Two timers live in refs, so that starting one causes no redraw.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { MapMarkerData, SectionItemsOptions } from '@/api/endpoints/SectionItemsReply';
import { getMapMarkerKey } from '@/common/getMapMarkerKey';
import { useTabBar } from '@/frames/useTabBar';
import type { MapHandle } from '@/platform/mapProps';
import { MapItemViewComponent } from '@/screens/ad/maps/MapItemViewComponent';
import { MapMarkerLabelComponent } from '@/screens/ad/maps/MapMarkerLabelComponent';
import { MapViewComponent, type MapViewComponentProps } from '@/screens/ad/maps/MapViewComponent';
import { readPoint } from '@/screens/ad/maps/mapRegions';
import { FadeAnimatedView } from './FadeAnimatedView';

/**
 * Degrees of latitude and longitude that the map shows at first, before it moves in to `zoom`. The
 * three times below are in milliseconds.
 */
const FIRST_SPAN = 3.5;
const ZOOM_DELAY = 1000;
const ZOOM_DURATION = 400;
const PRESS_DELAY = 100;

type ResultMapProps = {
  markers: MapMarkerData[];
  options: SectionItemsOptions;
  selected?: MapMarkerData;
  onSelect: (key?: string) => void;
  onPress: (item: ItemCardData) => void;
  onRegionChange: MapViewComponentProps['onRegionChange'];
};

/** Prices on a map; a press on one shows its ads. */
export function ResultMap({ markers, options, selected, onSelect, onPress, onRegionChange }: ResultMapProps) {
  const { tabBarHeight } = useTabBar();
  const map = useRef<MapHandle>(null);
  const zoomTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pressTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isLaidOut, setIsLaidOut] = useState(false);
  const { zoom } = options;
  // Coordinates may be strings, which phones' maps don't accept.
  const center = options.center && readPoint(options.center.latitude, options.center.longitude);
  // With nothing selected this is empty, which both hides the cards and leaves the scroll view
  // out.
  const ads = selected?.data ?? [];

  // Runs its cleanup only on unmount, so that neither timer fires for a screen that is gone. The
  // refs are read at that moment and thus hold the latest timers.
  useEffect(
    () => () => {
      clearTimeout(zoomTimer.current);
      clearTimeout(pressTimer.current);
    },
    [],
  );

  // Runs at each layout of the map. The labels are allowed before the early return, so they appear
  // even if there is no place to zoom to.
  const zoomIn = () => {
    setIsLaidOut(true);
    // The ref isn't cleared after the timer fires, so a later layout doesn't zoom again and undo
    // people's own moves. If `center` or `zoom` is missing, no timer is set and a later layout may
    // still start it.
    if (zoomTimer.current !== undefined || !center || !zoom) return;
    zoomTimer.current = setTimeout(
      () => map.current?.animateToRegion({ ...center, latitudeDelta: zoom, longitudeDelta: zoom }, ZOOM_DURATION),
      ZOOM_DELAY,
    );
  };

  // A new press replaces a waiting one. If the same touch also reaches the map's `onPress`, that
  // clears the selection at once and this key is set 100 ms later, so the selection survives.
  const selectLater = (key: string | number) => {
    clearTimeout(pressTimer.current);
    pressTimer.current = setTimeout(() => onSelect(String(key)), PRESS_DELAY);
  };

  return (
    <View style={[styles.place, { paddingBottom: tabBarHeight }]}>
      <MapViewComponent
        ref={map}
        rotateEnabled={false}
        moveOnMarkerPress={false}
        initialRegion={center && { ...center, latitudeDelta: FIRST_SPAN, longitudeDelta: FIRST_SPAN }}
        onLayout={zoomIn}
        onPress={() => onSelect(undefined)}
        onRegionChange={onRegionChange}
      >
        {isLaidOut &&
          markers.map((marker) => {
            // `ResultsContent` looks the selected marker up by the same function, so both must
            // keep using it.
            const key = getMapMarkerKey(marker);
            return (
              <MapMarkerLabelComponent
                key={key}
                markerKey={key}
                latitude={marker.latitude}
                longitude={marker.longitude}
                label={marker.label}
                count={marker.count}
                highlight={marker.highlight ?? 0}
                onPressWithKey={selectLater}
              />
            );
          })}
      </MapViewComponent>
      <FadeAnimatedView
        visible={ads.length > 0}
        style={[styles.cards, ads.length === 1 && styles.oneCard, { paddingBottom: tabBarHeight + 20 }]}
      >
        {ads.length > 0 && (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            scrollEnabled={ads.length > 1}
            contentContainerStyle={styles.row}
          >
            {ads.map((item) => (
              <MapItemViewComponent key={item.id} item={item} options={options} onPress={() => onPress(item)} />
            ))}
          </ScrollView>
        )}
      </FadeAnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, paddingTop: 10 },
  cards: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  oneCard: { alignItems: 'center', marginTop: 20 },
  row: { alignItems: 'center', paddingTop: 30 },
});
