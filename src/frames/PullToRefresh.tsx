import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useLoadingAnnouncement } from '@/ui/useLoadingAnnouncement';

/** The `refreshControl` of a list: its spinner while the list reloads. */
export function PullToRefresh(props: RefreshControlProps) {
  const announcement = useLoadingAnnouncement(props.refreshing);

  // On Android it wraps the list: a permanent live region would read out every row that scrolls into view.
  return <RefreshControl {...props} {...(announcement.accessibilityLabel && announcement)} />;
}
