/*
 * Lays out one message as an icon beside text in the error colour.
 */
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useSpoken } from '@/ui/text/useSpoken';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { InfoTooltipIcon } from '@/ui/tooltips/InfoTooltipIcon';

/** Why the server has refused a choice; screen readers say it at once. */
export function ErrorMessage({ message }: { message: string }) {
  const { colors } = useAppTheme();

  return (
    <View {...useSpoken(message)} style={styles.row}>
      <InfoTooltipIcon width={16} height={16} />
      <KText type="p-sm" style={[styles.text, { color: colors.textError }]}>
        {message}
      </KText>
    </View>
  );
}

/**
 * `flex: 1` makes a long message wrap beside the icon rather than run past the row; the negative
 * margin lifts the text slightly.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  text: { flex: 1, marginTop: -3 },
});
