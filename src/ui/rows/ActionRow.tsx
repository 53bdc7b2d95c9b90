import { StyleSheet } from 'react-native';
import { OptionRow } from './OptionRow';

type ActionRowProps = { label: string; lastRow?: boolean; onPress?: () => void };

/** A row of a menu, with an arrow. */
export const ActionRow = (props: ActionRowProps) => (
  <OptionRow {...props} showArrow labelLines={1} style={styles.row} labelStyle={styles.label} />
);

const styles = StyleSheet.create({
  row: { minHeight: 60 },
  label: { fontSize: 17, lineHeight: 24, opacity: 1 },
});
