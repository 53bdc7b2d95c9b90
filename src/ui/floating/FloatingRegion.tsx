import { createContext, Fragment, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedRef, type AnimatedRef } from 'react-native-reanimated';

type Region = {
  region: AnimatedRef<View>;
  /** Draws something above all else in the region; null takes it away again. */
  draw: (id: string, floating: ReactNode) => void;
};

export const FloatingRegionContext = createContext<Region | null>(null);

/** A screen or a sheet, above whose content stands what is `Floating`. */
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
