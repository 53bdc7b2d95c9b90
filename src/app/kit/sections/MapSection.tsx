/*
 * Shows a map with three price markers and reports what happens on it. A marker press stores its
 * key, which the top line prints and which brings up an ad card over the map; a press on the map
 * itself resets it. Region changes are written to the same line as rounded numbers.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { MapRegion } from '@/common/MapRegion';
import { MapItemViewComponent } from '@/screens/ad/maps/MapItemViewComponent';
import { MapMarkerLabelComponent } from '@/screens/ad/maps/MapMarkerLabelComponent';
import { MapViewComponent } from '@/screens/ad/maps/MapViewComponent';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useSomeAds } from '../useSomeAds';

const yerevan: MapRegion = { latitude: 40.1811, longitude: 44.5136, latitudeDelta: 0.06, longitudeDelta: 0.06 };

/**
 * Labels serve as React key and as markerKey, so they must differ. The second marker gives its
 * coordinates as strings, the others as numbers.
 */
const markers = [
  { latitude: 40.186, longitude: 44.515, label: '$ 85,000', count: 3 },
  { latitude: '40.1771', longitude: '44.5012', label: '45,500,000 ֏', count: 1, highlight: 1 },
  { latitude: 40.171, longitude: 44.521, label: '€ 900', small: true },
];

export default function MapSection() {
  const { colors } = useAppTheme();
  // 'none' stands for no marker and keeps the card hidden, so no marker may have that label.
  const [pressed, setPressed] = useState('none');
  // Holds latitude, longitude and longitudeDelta to four decimals, for example "40.1811 44.5136
  // 0.0600"; a missing delta counts as 0.
  const [region, setRegion] = useState('');
  // Takes the first ad, which may be absent, so the card checks for it. The same ad appears
  // whichever marker is pressed.
  const [ad] = useSomeAds();

  return (
    <View style={{ gap: 12 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Marker: {pressed}. Region: {region}
      </KText>
      <View style={{ height: 420 }}>
        <MapViewComponent
          initialRegion={yerevan}
          rotateEnabled={false}
          moveOnMarkerPress={false}
          onPress={() => setPressed('none')}
          onRegionChange={({ latitude, longitude, longitudeDelta = 0 }) =>
            setRegion([latitude, longitude, longitudeDelta].map((value) => value.toFixed(4)).join(' '))
          }
        >
          {markers.map((marker) => (
            <MapMarkerLabelComponent
              key={marker.label}
              {...marker}
              markerKey={marker.label}
              onPressWithKey={(key) => setPressed(String(key))}
            />
          ))}
        </MapViewComponent>
        {ad && pressed !== 'none' && (
          <View style={{ position: 'absolute', bottom: 0 }}>
            <MapItemViewComponent item={ad} />
          </View>
        )}
      </View>
    </View>
  );
}
