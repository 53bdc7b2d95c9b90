/*
 * Draws a price change as a pill, red with a plus for a rise and green with a minus for a fall;
 * `by` should have no sign, as one is added here.
 */
import { StyleSheet, View } from 'react-native';
import { TextWrapper } from '@/ui/text/TextWrapper';

/** By how much a price rose or fell. */
export const PriceChange = ({ by, isRise }: { by: string; isRise: boolean }) => (
  <View style={[styles.pill, { backgroundColor: isRise ? '#c00' : '#0c0' }]}>
    <TextWrapper color="white" style={styles.text}>
      {isRise ? '+' : '-'}
      {by}
    </TextWrapper>
  </View>
);

const styles = StyleSheet.create({
  pill: { marginHorizontal: 2, paddingHorizontal: 6, borderRadius: 10 },
  text: { fontSize: 13, fontWeight: '600' },
});
