import { StyleSheet, Text, View } from 'react-native';
import { liveRegion } from '@/platform/announce';

export const ScreenReaderText = ({ text }: { text: string }) => (
  <View {...liveRegion} style={styles.unseen}>
    <Text>{text}</Text>
  </View>
);

// Neither transparent nor without a size, or Android's screen reader would skip it.
const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } });
