import { StyleSheet } from 'react-native';

/** The part of a card that tells the state of an ad, and the buttons below. */
export const actionStyles = StyleSheet.create({
  area: { paddingBottom: 14 },
  buttons: { flexDirection: 'row', gap: 8, minHeight: 36, marginTop: 16, marginBottom: 2 },
});
