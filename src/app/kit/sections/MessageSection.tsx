import { useOpenRoute } from '@/routing/openRoute';
import { KActionRow } from '@/ui/rows/KActionRow';

export default function MessageSection() {
  const openRoute = useOpenRoute();

  return <KActionRow label="Notifications" onPress={() => openRoute('UserNotificationsScreen')} />;
}
