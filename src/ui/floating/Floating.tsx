import { use, useId, useLayoutEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  measure,
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
  type AnimatedRef,
} from 'react-native-reanimated';
import { FloatingRegionContext } from './FloatingRegion';

type FloatingProps = {
  /** Must be inside a `FloatingRegion`: each screen and each sheet is one. */
  anchor: AnimatedRef<View>;
  isAbove: boolean;
  children: ReactNode;
};

/** Covers the content right above or below its anchor, and follows the anchor when people scroll. */
export function Floating(props: FloatingProps) {
  const host = use(FloatingRegionContext);
  if (!host) throw new Error('Floating must be used within a FloatingRegion');
  const { region, draw } = host;
  const id = useId();

  useLayoutEffect(() => draw(id, <Placed {...props} region={region} />));
  useLayoutEffect(() => () => draw(id, null), [draw, id]);
  return null;
}

const GAP = 4;

function Placed({ anchor, isAbove, region, children }: FloatingProps & { region: AnimatedRef<View> }) {
  const place = useSharedValue<{ left: number; width: number; top: number; bottom: number } | null>(null);

  useFrameCallback(() => {
    const [field, space] = [measure(anchor), measure(region)];
    if (!field || !space) return;
    const top = field.pageY - space.pageY;
    const next = {
      left: field.pageX - space.pageX,
      width: field.width,
      top: isAbove ? 0 : top + field.height + GAP,
      bottom: isAbove ? space.height - top + GAP : 0,
    };
    const last = place.get();
    if (next.top !== last?.top || next.bottom !== last.bottom || next.width !== last.width) place.set(next);
  });

  const placeStyle = useAnimatedStyle(() => ({ opacity: place.get() ? 1 : 0, ...place.get() }));

  return (
    // `pointerEvents` isn't in the style, as browsers would lose it there when `placeStyle` changes.
    <Animated.View pointerEvents="box-none" style={[styles.place, isAbove && styles.above, placeStyle]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  above: { justifyContent: 'flex-end' },
});
