/*
 * Draws a text bubble with a small pointer at a map coordinate and reports presses on it. The
 * coordinate may arrive as strings, so `readPoint` turns it into numbers before the marker gets
 * it. `HEIGHT` sets both the column's height and the marker's offset, which keeps the pointer on
 * the spot if the size changes. Colours come from the theme through `makeStyles`, and `highlight`
 * swaps the background of the box and its pointer together.
 */
import { StyleSheet, View } from 'react-native';
import { Marker } from '@/platform/map';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { type Coordinate, readPoint } from './mapRegions';

type Key = string | number;

type MapMarkerLabelComponentProps = {
  latitude: Coordinate;
  longitude: Coordinate;
  label?: string;
  count?: number;
  /**
   * A number works as a flag too: `!!` makes 0 off and 1 on.
   */
  highlight?: boolean | number;
  small?: boolean;
  onPress?: () => void;
  /** `onPressWithKey` gets this key, so one handler can serve many markers. With both set, `onPress` is ignored. */
  markerKey?: Key;
  onPressWithKey?: (key: Key) => void;
};

/** A price on the map, with the number of ads if the marker stands for several. */
export function MapMarkerLabelComponent({
  latitude,
  longitude,
  label,
  count = 1,
  highlight,
  small,
  onPress,
  markerKey,
  onPressWithKey,
}: MapMarkerLabelComponentProps) {
  const styles = useStyles(makeStyles);

  const press = () => {
    // Compared with undefined, not by truthiness, so that a key of 0 or '' still reaches
    // `onPressWithKey`.
    if (markerKey !== undefined && onPressWithKey) onPressWithKey(markerKey);
    else onPress?.();
  };

  // Moving the view up by half its height, 40 / 2 = 20, puts its bottom edge instead of its middle
  // on the coordinate. The badge needs a count above 1, so the default of 1 shows the label alone.
  return (
    <Marker coordinate={readPoint(latitude, longitude)} centerOffset={{ x: 0, y: -HEIGHT / 2 }} onPress={press}>
      <View style={styles.column}>
        <View style={[styles.box, !!highlight && styles.highlighted]}>
          {count > 1 && (
            <View style={styles.badge}>
              <KText style={styles.count}>{count}</KText>
            </View>
          )}
          <KText numberOfLines={1} style={[styles.label, small && styles.smallLabel]}>
            {label}
          </KText>
        </View>
        <View style={[styles.pointer, !!highlight && styles.highlightedPointer]} />
      </View>
    </Marker>
  );
}

const HEIGHT = 40;

/**
 * Box and pointer take 28 + 10 - 1 = 37 of the 40 units, and `flex-end` leaves the other 3 at the
 * top. The pointer has no size of its own: its coloured top border between two transparent side
 * borders forms a triangle that points down.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    /** The pointer's tip, at the bottom, is on the place itself. */
    column: { height: HEIGHT, alignItems: 'center', justifyContent: 'flex-end' },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 28,
      maxWidth: 200,
      paddingHorizontal: 10,
      borderRadius: 16,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: colors.border100,
      backgroundColor: colors.bgPrimary,
    },
    highlighted: { backgroundColor: colors.controlTop },
    badge: {
      width: 22,
      height: 22,
      marginLeft: -9,
      marginRight: 4,
      borderRadius: 11,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.controlBrand100,
    },
    count: { fontSize: 12, fontWeight: '600', fontFamily: 'Kelvo-SemiBold', color: colors.textButton },
    label: { flexShrink: 1, fontSize: 13, fontWeight: '600', fontFamily: 'Kelvo-SemiBold', color: colors.text100 },
    smallLabel: { fontSize: 11, fontWeight: '500', fontFamily: 'Kelvo-Medium' },
    pointer: {
      width: 0,
      height: 0,
      marginTop: -1,
      borderLeftWidth: 6,
      borderRightWidth: 6,
      borderTopWidth: 10,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
      borderTopColor: colors.bgPrimary,
    },
    highlightedPointer: { borderTopColor: colors.controlTop },
  });
