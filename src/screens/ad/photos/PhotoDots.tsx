import { type ColorValue, StyleSheet, View } from 'react-native';
import { useFrameSize } from '@/ui/useFrameSize';
import { PhotoCounter } from './PhotoCounter';

type PhotoDotsProps = {
  index: number;
  count: number;
  /** A dot's diameter; half of it stays free on each side. */
  size: number;
  color: ColorValue;
  currentColor: ColorValue;
  bottom: number;
};

/** Shows which photo is current: by a dot for each, or by its number if so many dots don't fit. */
export function PhotoDots({ index, count, size, color, currentColor, bottom }: PhotoDotsProps) {
  const { width } = useFrameSize();
  const dot = { width: size, height: size, margin: size / 2, borderRadius: size / 2 };

  return (
    <View pointerEvents="none" style={[styles.row, { bottom }]}>
      {count * 2 * size > width ? (
        <PhotoCounter index={index} count={count} textSize={14} />
      ) : (
        Array.from({ length: count }, (_, place) => (
          <View key={place} style={[dot, { backgroundColor: place === index ? currentColor : color }]} />
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center' },
});
