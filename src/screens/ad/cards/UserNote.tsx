import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KText } from '@/ui/text/KText';
import { Unrecorded } from '@/ui/text/Unrecorded';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { NoteIcon } from './NoteIcon';

/** What a person wrote down about something saved; only they see it. */
export function UserNote({ note, style }: { note?: string | null; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles(makeStyles);
  if (!note) return null;

  return (
    // Screen readers read a card by its labels: without this one, they would read that of `Unrecorded`, not the note.
    <View accessibilityLabel={note} importantForAccessibility="no">
      <Unrecorded style={[styles.box, style]}>
        <NoteIcon stroke={styles.text.color} style={styles.icon} />
        <KText type="p-xxs" style={styles.text}>
          {note}
        </KText>
      </Unrecorded>
    </View>
  );
}

const makeStyles = ({ colors, dark }: Theme) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'flex-start',
      gap: 4,
      marginTop: 12,
      paddingHorizontal: 8,
      paddingVertical: 6,
      borderRadius: 8,
      backgroundColor: colors.controlTabSelected,
    },
    icon: { marginTop: 2 },
    text: { flex: 1, fontSize: 14, lineHeight: 20, color: dark ? '#FFFFFF' : '#0078F9' },
  });
