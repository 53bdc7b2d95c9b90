import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useLoadingAnnouncement } from '@/ui/useLoadingAnnouncement';

/** The `refreshControl` of a list: its spinner while the list reloads. */
export function PullToRefresh(props: RefreshControlProps) {
  const announcement = useLoadingAnnouncement(props.refreshing);

  // Only while loading takes long: on Android this element contains the list, and a live region reads out each row that
  // scrolls into view.
  return <RefreshControl {...props} {...(announcement.accessibilityLabel && announcement)} />;
}
