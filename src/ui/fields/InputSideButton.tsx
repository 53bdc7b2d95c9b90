import { Pressable, StyleSheet, View, type PressableProps } from 'react-native';
import { keepFocus } from '@/platform/keepFocus';

/** A small button over the right end of a field, shown while people type in it. */
export const InputSideButton = ({ right = 12, ...props }: PressableProps & { right?: number }) => (
  <View style={[styles.place, { right }]}>
    <Pressable
      {...keepFocus}
      accessibilityRole="button"
      hitSlop={10}
      android_ripple={{ color: 'rgba(0,0,0,0.01)', radius: 20 }}
      {...props}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', zIndex: 2 },
});
