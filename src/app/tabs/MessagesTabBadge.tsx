import { StyleSheet, View } from 'react-native';
import { appApi, useGetAppInitQuery } from '@/api/endpoints/app';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** How many conversations are unread, by a record of its own: the one asked for without an argument. */
export function MessagesTabBadge() {
  const { colors } = useAppTheme();
  const isLoggedIn = useIsLoggedIn();
  // Not `data`: while nobody is signed in, that keeps what the last person's was.
  const { currentData: own } = useGetAppInitQuery(undefined, { skip: !isLoggedIn });
  // It may get lost; the screens ask for theirs again.
  const { currentData: screens } = appApi.endpoints.getAppInit.useQueryState({}, { skip: !isLoggedIn });
  const count = Number((own ?? screens)?.unreadMessages);

  if (!isLoggedIn || !(count > 0)) return null;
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
