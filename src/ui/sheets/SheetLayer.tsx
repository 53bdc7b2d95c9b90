import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { coverRest, useIsCovered } from '@/platform/coverRest';

/** The layer around each sheet. Screen readers stay inside it; touches pass through it. */
export function SheetLayer({ children }: PropsWithChildren) {
  const [layer, setLayer] = useState<View | null>(null);
  const isCovered = useIsCovered(layer);

  useEffect(() => coverRest(layer), [layer]);

  return (
    <View
      ref={setLayer}
      // Otherwise phones would remove and insert the sheet each time that `importantForAccessibility` changes.
      collapsable={false}
      accessibilityViewIsModal
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>
  );
}
