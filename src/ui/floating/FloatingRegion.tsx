import { createContext, Fragment, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedRef, type AnimatedRef } from 'react-native-reanimated';

type Region = {
  region: AnimatedRef<View>;
  /** Draws something over all else in the region; null removes it. */
  draw: (id: string, floating: ReactNode) => void;
};

export const FloatingRegionContext = createContext<Region | null>(null);

/** A screen or a sheet, with each `Floating` in it drawn over its content. */
export function FloatingRegion({ children }: { children: ReactNode }) {
  const region = useAnimatedRef<View>();
  const [drawn, setDrawn] = useState<ReadonlyMap<string, ReactNode>>(new Map());
  const [draw] = useState(() => (id: string, floating: ReactNode) => {
    setDrawn((known) => {
      const others = [...known].filter(([knownId]) => knownId !== id);
      return new Map(floating === null ? others : [...others, [id, floating]]);
    });
  });

  return (
    <FloatingRegionContext value={{ region, draw }}>
      <View ref={region} collapsable={false} style={styles.region}>
        {children}
        {[...drawn].map(([id, floating]) => (
          <Fragment key={id}>{floating}</Fragment>
        ))}
      </View>
    </FloatingRegionContext>
  );
}

const styles = StyleSheet.create({ region: { flex: 1 } });
