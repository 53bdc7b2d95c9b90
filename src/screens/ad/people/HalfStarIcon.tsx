/*
 * Lays a clipped yellow star over a grey one, so that the clip's width sets how much yellow shows.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { FullStarIcon } from './FullStarIcon';
import Star from './star.svg';

const SIZE = 12;

/** A star that is yellow up to a fraction of its width. */
export function HalfStarIcon({ fillPercentage = 0.5, ...props }: ViewProps & { fillPercentage?: number }) {
  // Limited to 0 to 12: a fraction of 0.5 gives 6, and 1.4 gives 12.
  const width = SIZE * Math.min(Math.max(fillPercentage, 0), 1);

  return (
    <View {...props}>
      <Star color="#E6E6E9" />
      <View style={[styles.fill, { width }]}>
        <FullStarIcon />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { position: 'absolute', top: 0, left: 0, height: SIZE, overflow: 'hidden' } });
