/*
 * Two rows lead to the notifications screen and to the message screen, the latter with a fixed
 * user id and an empty item.
 */
import { useOpenRoute } from '@/routing/openRoute';
import { KActionRow } from '@/ui/rows/KActionRow';

export default function MessageSection() {
  const openRoute = useOpenRoute();
  const writeToSeller = () => openRoute('SendMessageScreen', { params: { userId: 3, item: {} } });

  return (
    <>
      <KActionRow label="Notifications" onPress={() => openRoute('UserNotificationsScreen')} />
      <KActionRow label="First message to a seller" onPress={writeToSeller} />
    </>
  );
}
