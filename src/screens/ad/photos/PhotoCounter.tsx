import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextWrapper } from '@/ui/text/TextWrapper';

type PhotoCounterProps = {
  /** From 0. */
  index: number;
  count: number;
  textSize?: number;
  style?: StyleProp<ViewStyle>;
};

/** "5/40", on a photo. Hidden from screen readers: beside the ad's name, it would say nothing useful. */
export const PhotoCounter = ({ index, count, textSize = 11, style }: PhotoCounterProps) => (
  <View aria-hidden style={[styles.counter, style]}>
    <TextWrapper color="white" style={{ fontSize: textSize }}>
      {index + 1}/{count}
    </TextWrapper>
  </View>
);

const styles = StyleSheet.create({
  counter: { paddingHorizontal: 4, paddingVertical: 2, borderRadius: 6, backgroundColor: 'rgba(0,0,0,0.4)' },
});
