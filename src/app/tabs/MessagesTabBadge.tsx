/*
 * Draws the unread count as a small pill over the top right corner of its parent.
 */
import { StyleSheet, View } from 'react-native';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useUnreadCount } from './useUnreadCount';

export function MessagesTabBadge() {
  const { colors } = useAppTheme();
  const count = useUnreadCount();

  // Without this, a count of zero would show as a badge reading 0.
  if (!count) return null;
  return (
    <View style={[styles.badge, { backgroundColor: colors.accentRaspberry }]}>
      <TextWrapper style={styles.count}>{count}</TextWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -4, right: -6, paddingHorizontal: 6, borderRadius: 10 },
  count: { fontSize: 12, color: 'white' },
});
