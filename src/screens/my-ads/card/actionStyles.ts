import { StyleSheet } from 'react-native';

/** The styles of a card's lower part: the ad's state and its buttons. */
export const actionStyles = StyleSheet.create({
  area: { paddingBottom: 14 },
  buttons: { flexDirection: 'row', gap: 8, minHeight: 36, marginTop: 16, marginBottom: 2 },
});
