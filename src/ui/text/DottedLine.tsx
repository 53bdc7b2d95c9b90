import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KDot } from '../KDot';

/** Short texts with dots between them. Where they break into lines, none begins or ends with a dot. */
export const DottedLine = ({ children }: { children: ReactNode }) => (
  <View style={styles.window}>
    <View style={styles.line}>
      {Children.toArray(children).map((part, index) => (
        <View key={index} style={styles.part}>
          <KDot />
          {part}
        </View>
      ))}
    </View>
  </View>
);

const GAP = 8;
const DOT = 3;

const styles = StyleSheet.create({
  /** Cuts off the dot that a line begins with. */
  window: { overflow: 'hidden' },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, marginLeft: -(DOT + GAP) },
  part: { flexDirection: 'row', alignItems: 'center', gap: GAP, maxWidth: '100%' },
});
