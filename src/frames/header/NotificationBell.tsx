/*
 * Draws a bell with a badge for the unread count and opens the notifications when pressed. The
 * press stores the count as seen in local state, so the badge is gone at once, without waiting for
 * a new count from the parent.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type ColorValue, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BellIcon } from './BellIcon';

type NotificationBellProps = { count?: number; size?: number; color?: ColorValue };

/** Opens the notifications. A press hides the badge until the count changes. */
export function NotificationBell({ count = 0, size, color }: NotificationBellProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  const [seenCount, setSeenCount] = useState(0);
  // Setting state while rendering makes React render again at once; the check for a non-zero
  // `seenCount` ends the loop. After a press at 5, a change to 7 resets it and shows 7, and a
  // later return to 5 shows the badge again.
  if (seenCount && seenCount !== count) setSeenCount(0);
  const unread = seenCount === count ? 0 : count;
  // 99 is shown as it is, 100 as "99+"; screen readers get the same text.
  const badge = unread > 99 ? '99+' : String(unread);

  const press = () => {
    openRoute('UserNotificationsScreen');
    setSeenCount(count);
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={unread ? `${t('notifications')}, ${badge}` : t('notifications')}
      hitSlop={10}
      onPress={press}
    >
      <BellIcon size={size} color={color ?? colors.text100} />
      {unread > 0 && (
        <View style={[styles.badge, { backgroundColor: colors.textBrand }]}>
          <KText type="p-xxs" maxFontSizeMultiplier={1.25} style={[styles.count, { color: colors.textButton }]}>
            {badge}
          </KText>
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -8,
    right: -6,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontSize: 12, lineHeight: 14, fontWeight: '600' },
});
