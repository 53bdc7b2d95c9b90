import { StyleSheet, Text, View } from 'react-native';
import { liveRegion } from '@/platform/announce';

export const Said = ({ text }: { text: string }) => (
  <View {...liveRegion} style={styles.unseen}>
    <Text>{text}</Text>
  </View>
);

// What is transparent, or has no size, isn't said.
const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } });
